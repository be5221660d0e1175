import { File, Paths } from 'expo-file-system';

import type { VideoFiles } from './types';

export const videoFiles: VideoFiles | undefined = {
  download: async (address, name) =>
    (await File.downloadFileAsync(address, new File(Paths.cache, name), { idempotent: true })).uri,

  has(path) {
    try {
      return new File(path).exists;
    } catch {
      return false;
    }
  },
};
