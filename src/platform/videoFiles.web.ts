import type { VideoFiles } from './types';

/** A browser streams. */
export const videoFiles: VideoFiles | undefined = undefined;
