import type { Session } from './session';

type Transfer = { signal: AbortSignal; onUploadProgress: (event: { loaded: number; total?: number }) => void };

/** Abort signal and progress listener by form, so that every upload endpoint has both, whatever its signature. */
export const transfers = new WeakMap<FormData, Transfer>();

/** The session to send a body with, for a further step of a save: by then another community may be open. */
export const sessions = new WeakMap<object, Session>();
