// Nothing tells the app that a payment went through, and it may be booked only after the member has come back.
import { AppState, type NativeEventSubscription } from 'react-native';

import { readAgain } from '@/api';
import { sleep } from '@/lib/sleep';
import { DAY, MINUTE, SECOND } from '@/lib/units';

import { openKeptTexts } from '../keptTexts';
import { clearings, store } from '../store';

/** When to read after each return. Bank transfers are booked late. */
const READS = [0, 3 * SECOND, 10 * SECOND, 30 * SECOND, MINUTE, 2 * MINUTE, 5 * MINUTE];

/** A member may come back a few times before paying. */
const PAYING_TIME = 15 * MINUTE;

/** How long a press waits for the latest purchases. */
const LONGEST_WAIT = 3 * SECOND;

/** Resolves to undefined if the read takes longer than a press can wait. */
export const withinWait = <T>(reading: Promise<T>) =>
  Promise.race([reading, sleep(LONGEST_WAIT).then(() => undefined)]);

/** Returns something that is different once the purchase has arrived, such as a subscription's end. */
export type Receipt = () => unknown;

export const membership: Receipt = () => !!store.getState().communityMetadata.user_purchased_master_package;

/** Never changes: a page that sells several things can be used again after the first purchase. */
const shop: Receipt = () => undefined;

/** The receipts that haven't changed yet, and what they returned before the purchase. */
const missing = new Map<Receipt, unknown>();
/** When the latest sales page opened. */
let openedAt = 0;
let hasReturned = false;
let subscription: NativeEventSubscription | undefined;
let timers: ReturnType<typeof setTimeout>[] = [];
let latestRead: Promise<unknown> | undefined;

/** The phone can end the app while the member pays. */
const kept = () => openKeptTexts('purchase');

function stopReading() {
  timers.forEach(clearTimeout);
  timers = [];
}

function stop() {
  stopReading();
  subscription?.remove();
  missing.clear();
  kept().keep('openedAt', undefined);
}

clearings.subscribe(stop);

const hasChanged = (receipt: Receipt, former: unknown) => receipt() !== former;

function isExpected() {
  for (const [receipt, former] of missing) if (hasChanged(receipt, former)) missing.delete(receipt);
  if (!missing.size) stop();
  return missing.size > 0;
}

const read = () => (latestRead = readAgain(['purchases', 'rights']));

/** If a purchase is expected, reads what has been bought until it is there. Call it when a sales page closes. */
export function lookForPurchase() {
  if (!missing.size) return;
  stopReading();
  timers = READS.map((delay) => setTimeout(() => isExpected() && void read(), delay));
}

const isWithin = (time: number) => Date.now() < openedAt + time;

function follow(state: string) {
  if (state !== 'active') return;
  hasReturned = true;
  // The last look. A payment that was just made can still be booked.
  if (!isWithin(PAYING_TIME)) subscription?.remove();
  lookForPurchase();
}

function expectSince(start: number, receipts: Receipt[]) {
  openedAt = start;
  receipts.forEach((receipt) => missing.set(receipt, receipt()));
  subscription?.remove();
  subscription = AppState.addEventListener('change', follow);
}

/**
 * Call it when a sales page opens. From then on, each return to the app looks for the purchase, until all receipts have
 * changed or the time to pay is over.
 */
export function expectPurchase(receipts: Receipt[] = [shop]) {
  stopReading();
  hasReturned = false;
  expectSince(Date.now(), receipts);
  kept().keep('openedAt', openedAt);
}

/** Two quick presses would open two checkouts, one above the other. */
export const isDoublePress = () => !hasReturned && isWithin(SECOND);

/** Call it once the session has been restored. */
export function resumePurchase() {
  const start = Number(kept().all().get('openedAt'));
  if (!(Date.now() < start + PAYING_TIME)) return;
  expectSince(start, [shop]);
  lookForPurchase();
}

/**
 * Call it before a sales page opens. While a purchase is expected, reads again what has been bought, and resolves to
 * whether one of the receipts has changed. Otherwise returns undefined.
 */
export function findPurchase(receipts: Receipt[] = []) {
  // A purchase can be booked hours later, but nothing says whether a shop's page has sold anything.
  const lookingTime = missing.size > Number(missing.has(shop)) ? DAY : PAYING_TIME;
  if (!receipts.length || !isExpected() || !isWithin(lookingTime)) return undefined;
  const former = receipts.map((receipt) => receipt());
  const isThere = () => receipts.some((receipt, index) => hasChanged(receipt, former[index]));
  async function look() {
    // On a slow line, a new read would only cancel the one under way.
    await latestRead;
    if (!isThere()) await read();
  }
  return withinWait(look()).then(isThere);
}
