import type { BrowserVideo } from './types';

/** Phones need no help. */
export const browserVideo: BrowserVideo = { plays: () => true, attach: () => () => {} };
