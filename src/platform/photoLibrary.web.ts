import type { PhotoLibrary } from './types';

/** A browser has none. */
export const photoLibrary: PhotoLibrary = { recent: async () => [], save: async () => {} };
