import { stayAwake } from './awake';

const STALL_LIMIT = 60_000;

type Signal = Partial<Pick<AbortSignal, 'aborted' | 'addEventListener' | 'removeEventListener'>>;

type Progress = { loaded: number; total?: number };

/** Once all bytes are sent, the server still has to store them: a second more for each megabyte. */
const limitAfter = ({ loaded = 0, total }: Partial<Progress> = {}) =>
  STALL_LIMIT + (loaded === total ? loaded / 1000 : 0);

/**
 * Runs an upload with the screen on, and aborts it after 60 seconds without a call of `onProgress`, or when `cancel` is
 * aborted.
 */
export async function withStallLimit<T>(
  upload: (signal: AbortSignal, onProgress: (progress?: Progress) => void) => Promise<T>,
  cancel?: Signal,
) {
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
