import type { VideoFiles } from './types';

/** Browsers stream videos instead of caching them. */
export const videoFiles: VideoFiles | undefined = undefined;
