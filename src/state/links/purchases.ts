// Nothing tells the app that a payment went through, and it may be booked only after the member has come back.
import { AppState } from 'react-native';

import { reportChange } from '@/api';
import { MINUTE, SECOND } from '@/lib/units';

import { clearings, store } from '../store';

/** When to read after each return. */
const READS = [0, 3 * SECOND, 10 * SECOND, 30 * SECOND];

/** A member may come back a few times before paying. */
const PAYING_TIME = 15 * MINUTE;

/** Returns something that is different once the purchase has arrived, such as a subscription's end. */
export type Receipt = () => unknown;

export const membership: Receipt = () => !!store.getState().communityMetadata.user_purchased_master_package;

let hasArrived = () => false;
let endsAt = 0;
let subscription: { remove: () => void } | undefined;
let timers: ReturnType<typeof setTimeout>[] = [];

function stopReading() {
  timers.forEach(clearTimeout);
  timers = [];
}

function stop() {
  stopReading();
  subscription?.remove();
  subscription = undefined;
}

clearings.subscribe(stop);

function readAgain() {
  if (hasArrived()) stop();
  else reportChange(['purchases', 'rights']);
}

/** If a purchase is expected, reads what has been bought until it is there. Call it when a sales page closes. */
export function lookForPurchase() {
  if (!subscription) return;
  stopReading();
  timers = READS.map((delay) => setTimeout(readAgain, delay));
}

/**
 * Call it when a sales page opens. From then on, each return to the app looks for the purchase. It has arrived when all
 * receipts have changed; by default, when the member has got the membership.
 */
export function expectPurchase(receipts: Receipt[] = [membership]) {
  stop();
  const former = receipts.map((receipt) => receipt());
  hasArrived = () => receipts.every((receipt, index) => receipt() !== former[index]);
  endsAt = Date.now() + PAYING_TIME;
  subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    if (Date.now() > endsAt) subscription?.remove();
    lookForPurchase();
  });
}
