import { File, Paths } from 'expo-file-system';

import type { VideoFiles } from './types';

// On Android, a download gets its own thread only if it has a progress callback. Without one it blocks storage, audio
// and all other Expo modules until it finishes.
const options = { idempotent: true, onProgress() {} };

export const videoFiles: VideoFiles | undefined = {
  download: async (address, name) => (await File.downloadFileAsync(address, new File(Paths.cache, name), options)).uri,

  has(path) {
    try {
      return new File(path).exists;
    } catch {
      return false;
    }
  },
};
