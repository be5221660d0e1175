// Phones end apps in the background at any time, so what a member has written and not sent is kept on the device.
import { AppState } from 'react-native';

import { differs } from '@/lib/differs';
import { throttle } from '@/lib/throttle';
import { DAY } from '@/lib/units';
import { hasFile } from '@/platform/hasFile';
import { deleteLeftCopies } from '@/platform/pickedCopies';
import { tokenStorage } from '@/platform/tokenStorage';

import { session } from './auth/session';

type Entry = {
  /** When it was last changed. */
  at: number;
  /** When a start of the app first found it too old. */
  oldSince?: number;
  value: unknown;
  /** Ends with the app. */
  staysInMemory?: boolean;
};

export const KEPT_TEXTS = 'keptTexts';
const LONGEST_TIME = 30 * DAY;
/** A date that never gets old. */
const ALWAYS = Number.MAX_SAFE_INTEGER;
const WRITE_PAUSE = 500;

/** By member, community and key. */
let entries = new Map<string, Entry>();
let signOuts = 0;

const DATE = '$date';

/** JSON has no dates. */
function encode(this: Record<string, unknown>, name: string, value: unknown) {
  return this[name] instanceof Date ? { [DATE]: value } : value;
}

const decode = (_name: string, value: unknown) =>
  value && typeof value === 'object' && DATE in value ? new Date(value[DATE] as string) : value;

const write = throttle(() => {
  const stored = [...entries].filter(([, { staysInMemory }]) => !staysInMemory);
  void tokenStorage.setToken(KEPT_TEXTS, JSON.stringify(stored, encode));
}, WRITE_PAUSE);

/** Writes the latest changes at once. */
export const saveKeptTexts = write.flush;

/** Saves when another app comes to the front, since the system can end this one from then on. */
export function followLeaving() {
  AppState.addEventListener('change', (state) => void (state !== 'active' && saveKeptTexts()));
}

/** True for the address of a file on this device that the system has deleted, as it does with picked files. */
export const isLostFile = (address: unknown) =>
  typeof address === 'string' && /^(file:\/\/|content:\/\/|blob:)\S+$/.test(address) && !hasFile(address);

const isFresh = (time: number) => Date.now() - time < LONGEST_TIME;

/** The clock can be wrong for a while, so what looks too old is hidden at first, and removed after as long again. */
const withAge = ({ oldSince = Date.now(), ...entry }: Entry): Entry =>
  isFresh(entry.at) ? entry : { ...entry, oldSince };

/** Call it before the first screen opens, so that nothing else has to wait for the storage. */
export async function loadKeptTexts() {
  const text = await tokenStorage.fetchToken(KEPT_TEXTS);
  if (text !== false) deleteLeftCopies(text ?? '');
  try {
    const stored = JSON.parse(text || '[]', decode) as [string, Entry][];
    const aged = stored.map(([key, entry]) => [key, withAge(entry)] as const);
    entries = new Map(aged.filter(([, { oldSince }]) => !oldSince || isFresh(oldSince)));
  } catch {
    entries = new Map();
  }
}

/** For a wanted sign-out, and before somebody else signs in. */
export function dropKeptTexts() {
  signOuts++;
  write.cancel();
  entries = new Map();
}

/**
 * What the signed-in member has written in the open community, or in another `place`. Open it when the form opens: once
 * the member has signed out, a late change is ignored instead of reaching the next one.
 */
export function openKeptTexts(
  place = session.get()?.commData,
  { staysInMemory, canWait }: { staysInMemory?: boolean; canWait?: boolean } = {},
) {
  const member = session.get()?.member;
  const start = `${member}/${place}/`;
  const signOutsBefore = signOuts;

  /** Everything kept, by key. */
  const all = () =>
    new Map(
      [...entries].flatMap(([key, entry]) =>
        key.startsWith(start) && isFresh(entry.at) ? [[key.slice(start.length), entry.value]] : [],
      ),
    );

  /** Keeps plain data until sign-out, or for 30 days after its last change unless it `canWait`. Undefined removes it. */
  function keep(key: string, value: unknown) {
    if (!member || signOuts !== signOutsBefore || !differs(entries.get(start + key)?.value, value)) return;
    if (value === undefined) entries.delete(start + key);
    else entries.set(start + key, { at: canWait ? ALWAYS : Date.now(), value, staysInMemory });
    write();
  }

  return { all, keep };
}
