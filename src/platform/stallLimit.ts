const STALL_LIMIT = 60_000;

type Signal = Partial<Pick<AbortSignal, 'aborted' | 'addEventListener' | 'removeEventListener'>>;

/** Runs an upload and aborts it after 60 seconds without a call of `onProgress`, or when `cancel` is aborted. */
export async function withStallLimit<T>(
  upload: (signal: AbortSignal, onProgress: () => void) => Promise<T>,
  cancel?: Signal,
) {
  const controller = new AbortController();
  const abort = () => controller.abort();
  let timer = setTimeout(abort, STALL_LIMIT);
  if (cancel?.aborted) abort();
  cancel?.addEventListener?.('abort', abort);
  try {
    return await upload(controller.signal, () => {
      clearTimeout(timer);
      timer = setTimeout(abort, STALL_LIMIT);
    });
  } finally {
    clearTimeout(timer);
    cancel?.removeEventListener?.('abort', abort);
  }
}
