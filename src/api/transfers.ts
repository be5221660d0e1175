type Transfer = { signal: AbortSignal; onUploadProgress: (event: { loaded: number; total?: number }) => void };

/** Abort signal and progress listener by form, so that every upload endpoint has both, whatever its signature. */
export const transfers = new WeakMap<FormData, Transfer>();
