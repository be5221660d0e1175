import { MINUTE } from '@/lib/units';

import { session } from './auth/session';

/** Must not write to the store once `isCurrent` returns false. */
type Read = (isCurrent: () => boolean) => Promise<unknown>;

type Entry = { read: Read; hasFailed?: true };

const SHORTEST_WAIT = 15_000;
const LONGEST_WAIT = 5 * MINUTE;

/** The last read of each part of the store, until it has succeeded. */
const unfinished = new Map<string, Entry>();

let wait = SHORTEST_WAIT;
let timer: ReturnType<typeof setTimeout> | undefined;

function stopRepeating() {
  clearTimeout(timer);
  timer = undefined;
  wait = SHORTEST_WAIT;
}

session.subscribe(() => {
  unfinished.clear();
  stopRepeating();
});

function repeatLater() {
  timer ??= setTimeout(() => {
    timer = undefined;
    wait = Math.min(wait * 2, LONGEST_WAIT);
    repeatFailedReads();
  }, wait);
}

/**
 * Reads a part of the store. Rejects on failure, but the read is then repeated until it succeeds: it must take its
 * parameters, such as the active feed space, from the store. A newer read of the same part replaces it.
 */
export async function readIntoStore(part: string, read: Read) {
  const own: Entry = { read };
  unfinished.set(part, own);
  const isCurrent = () => unfinished.get(part) === own;
  try {
    await read(isCurrent);
    if (isCurrent()) unfinished.delete(part);
    if (!unfinished.size) stopRepeating();
  } catch (reason) {
    if (isCurrent()) {
      own.hasFailed = true;
      repeatLater();
    }
    throw reason;
  }
}

/** True while the part is being read, and after a failure. */
export const isUnfinished = (part: string) => unfinished.has(part);

export function repeatFailedReads() {
  for (const [part, own] of [...unfinished]) {
    // One read can include another.
    if (own.hasFailed && unfinished.get(part) === own) readIntoStore(part, own.read).catch(() => {});
  }
}
