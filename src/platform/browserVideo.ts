import type { BrowserVideo } from './types';

/** No-op: native players need none of these workarounds. */
export const browserVideo: BrowserVideo = { plays: () => true, attach: () => () => {} };
