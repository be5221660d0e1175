import { File, Paths } from 'expo-file-system';

import type { VideoFiles } from './types';

// On Android, a download gets its own thread only if it has a progress callback. Without one it blocks storage, audio
// and all other Expo modules until it finishes (expo-file-system 58.0.18).
const options = { idempotent: true, onProgress() {} };

const savedAt = ({ modificationTime }: File) => modificationTime ?? 0;

export const videoFiles: VideoFiles | undefined = {
  download: async (address, name) => (await File.downloadFileAsync(address, new File(Paths.cache, name), options)).uri,

  has(path) {
    try {
      return new File(path).exists;
    } catch {
      return false;
    }
  },

  shrink(mostBytes, kept) {
    const keptNames = kept.map((path) => Paths.basename(path));
    const videos = Paths.cache.list().filter((file) => file instanceof File && file.extension === '.mp4') as File[];
    let bytes = videos.reduce((sum, { size }) => sum + size, 0);
    for (const video of videos.sort((a, b) => savedAt(a) - savedAt(b))) {
      if (bytes <= mostBytes) return;
      if (keptNames.includes(video.name)) continue;
      bytes -= video.size;
      video.delete();
    }
  },
};
