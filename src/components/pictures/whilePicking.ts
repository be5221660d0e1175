import { isBrowser } from '@/platform/os';

/** By then the picker covers the screen, so that whoever only closes it sees nothing. */
const OPENING_TIME = 1000;

/**
 * Opens a picker of files. Phones close theirs at once, but may still have to download or convert what was picked:
 * `show` is called with true before, and with false once the files are there.
 */
export async function whilePicking<Picked>(pick: () => Promise<Picked>, show: (isWaiting: boolean) => void) {
  // A browser has the files at once, and may not say that its picker was closed.
  if (isBrowser) return pick();
  const timer = setTimeout(() => show(true), OPENING_TIME);
  try {
    return await pick();
  } finally {
    clearTimeout(timer);
    show(false);
  }
}
