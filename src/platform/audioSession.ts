import { isIoS } from './os';

const WAIT = 250;

let stoppedAt = 0;

export const noteSoundStopped = () => void (stoppedAt = Date.now());

/** An iPhone shuts its audio down 100 ms after a sound has stopped, and with it a recording that has begun since. */
export async function afterLastSound() {
  const rest = Math.min(stoppedAt + WAIT - Date.now(), WAIT);
  if (isIoS && rest > 0) await new Promise((done) => setTimeout(done, rest));
}
