import type { PhotoLibrary } from './types';

/** Browsers have no photo library. */
export const photoLibrary: PhotoLibrary = { recent: async () => [], save: async () => {} };
