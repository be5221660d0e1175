import { File, Paths } from 'expo-file-system';

import type { VideoFiles } from './types';

// Only a download that tells its progress gets a thread of its own on Android.
// Any other holds up storage, sound and all of Expo's modules until the file is whole.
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
