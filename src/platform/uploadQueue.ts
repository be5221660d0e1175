import { stayAwake } from './awake';
import { queue } from './queue';

const STALL_LIMIT = 60_000;

/** Android sends five requests at once to a server. More uploads would keep pages from loading, and stall themselves. */
const takeTurn = queue(3);

type Signal = Partial<Pick<AbortSignal, 'aborted' | 'addEventListener' | 'removeEventListener'>>;

type Progress = { loaded: number; total?: number };

/**
 * Once all bytes are sent, the server still has to store them: a second more for each megabyte. Android can leave out
 * the last report.
 */
const limitAfter = ({ loaded = 0, total = Infinity }: Partial<Progress> = {}) =>
  STALL_LIMIT + (loaded >= 0.95 * total ? loaded / 1000 : 0);

type Upload<T> = (signal: AbortSignal, onProgress: (progress?: Progress) => void) => Promise<T>;

async function run<T>(upload: Upload<T>, cancel?: Signal) {
  const controller = new AbortController();
  const letSleep = stayAwake();
  const abort = () => controller.abort();
  let timer = setTimeout(abort, STALL_LIMIT);
  if (cancel?.aborted) abort();
  cancel?.addEventListener?.('abort', abort);
  try {
    return await upload(controller.signal, (progress) => {
      clearTimeout(timer);
      timer = setTimeout(abort, limitAfter(progress));
    });
  } finally {
    letSleep();
    clearTimeout(timer);
    cancel?.removeEventListener?.('abort', abort);
  }
}

/**
 * Runs an upload with the screen on, once fewer than three others run. Aborts it after 60 seconds without a call of
 * `onProgress`, or when `cancel` is aborted.
 */
export const queueUpload = <T>(upload: Upload<T>, cancel?: Signal) => takeTurn(() => run(upload, cancel));
