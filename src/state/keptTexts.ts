// Phones end apps in the background at any time, so what a member has written and not sent is kept on the device.
import { AppState } from 'react-native';

import { differs } from '@/lib/differs';
import { throttle } from '@/lib/throttle';
import { DAY } from '@/lib/units';
import { hasFile } from '@/platform/hasFile';
import { tokenStorage } from '@/platform/tokenStorage';

import { session } from './auth/session';

type Entry = {
  /** When it was last changed. */
  at: number;
  value: unknown;
};

const STORAGE_KEY = 'keptTexts';
const LONGEST_TIME = 30 * DAY;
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

const write = throttle(
  () => void tokenStorage.setToken(STORAGE_KEY, JSON.stringify([...entries], encode)),
  WRITE_PAUSE,
);

/** Writes at once when another app comes to the front, since the system can end this one from then on. */
export function followLeaving() {
  AppState.addEventListener('change', (state) => void (state !== 'active' && write.flush()));
}

/** True for the address of a file on this device that the system has deleted, as it does with picked files. */
export const isLostFile = (address: unknown) =>
  typeof address === 'string' && /^(file|content|blob):/.test(address) && !hasFile(address);

const isFresh = ({ at }: Entry) => Date.now() - at < LONGEST_TIME;

/** Call it before the first screen opens, so that nothing else has to wait for the storage. */
export async function loadKeptTexts() {
  try {
    const stored = JSON.parse((await tokenStorage.fetchToken(STORAGE_KEY)) || '[]', decode) as [string, Entry][];
    entries = new Map(stored.filter(([, entry]) => isFresh(entry)));
  } catch {
    entries = new Map();
  }
}

/** Sign-out step. */
export function dropKeptTexts() {
  signOuts++;
  write.cancel();
  entries = new Map();
}

/**
 * What the signed-in member has written in the open community, or in another `place`. Open it when the form opens: once
 * the member has signed out, a late change is ignored instead of reaching the next one.
 */
export function openKeptTexts(place = session.get()?.commData) {
  const member = session.get()?.member;
  const start = `${member}/${place}/`;
  const signOutsBefore = signOuts;

  /** Everything kept, by key. */
  const all = () =>
    new Map(
      [...entries].flatMap(([key, entry]) =>
        key.startsWith(start) && isFresh(entry) ? [[key.slice(start.length), entry.value]] : [],
      ),
    );

  /** Keeps plain data until sign-out, or for 30 days after its last change. Undefined removes it. */
  function keep(key: string, value: unknown) {
    if (!member || signOuts !== signOutsBefore || !differs(entries.get(start + key)?.value, value)) return;
    if (value === undefined) entries.delete(start + key);
    else entries.set(start + key, { at: Date.now(), value });
    write();
  }

  return { all, keep };
}
