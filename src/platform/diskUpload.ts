import { Directory, File, Paths, UploadType } from 'expo-file-system';

import { deleteFile } from './deleteFile';
import { isIoS } from './os';
import { UPLOADS } from './pickedCopies';
import type { DiskUpload, LocalFile, UploadRequest } from './types';

const LARGE = 50_000_000;

/** The name as React Native's forms send it, unless it is too long for the disk. */
function sentName(name: string) {
  const encoded = encodeURIComponent(name.replace(/\//g, '_'));
  return encoded.length > 255 ? `file${Paths.extname(name)}` : encoded;
}

async function send({ uri, name, type }: LocalFile, { address, onProgress, ...options }: UploadRequest) {
  // The upload takes the name from the disk. A copy shares its bytes with the original.
  const folder = new Directory(Paths.cache, UPLOADS, String(Math.random()));
  folder.create({ intermediates: true });
  const copy = new File(folder, sentName(name));
  try {
    await new File(uri).copy(copy);
    const task = copy.createUploadTask(address, {
      ...options,
      uploadType: UploadType.MULTIPART,
      fieldName: 'file',
      mimeType: type || undefined,
      // A background session would send everything again if the server took a minute to respond.
      sessionType: 'foreground',
      onProgress: ({ bytesSent, totalBytes }) => onProgress({ loaded: bytesSent, total: totalBytes }),
    });
    return await task.uploadAsync();
  } finally {
    deleteFile(copy.uri);
  }
}

/** iOS holds a form's file in memory twice (react-native 0.88.2, #33998); Android streams it. */
export const diskUpload: DiskUpload = (form, request) => {
  const file = isIoS ? (form.getAll('file')[0] as unknown as LocalFile | undefined) : undefined;
  return file?.uri && new File(file.uri).size >= LARGE ? send(file, request) : undefined;
};
