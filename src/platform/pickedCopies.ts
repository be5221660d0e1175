// Pickers give the app a copy of each file. Copies of large videos can fill an iPhone, which clears them only while the app
// is closed.
import { Directory, Paths } from 'expo-file-system';

import { deleteFile } from './deleteFile';
import { isIoS } from './os';

const PICKED = ['ImagePicker', 'DocumentPicker', 'ImageManipulator'];

/** Has the copies that an upload makes of a picked file. */
export const UPLOADS = 'uploads';

/** Deletes a picked file's copy, and never the member's own file. */
export function deletePicked(uri: string) {
  if (PICKED.some((folder) => uri.includes(`/${folder}/`))) deleteFile(uri);
}

/** Deletes what an earlier run of the app has left, except the files that `kept` names. */
export function deleteLeftCopies(kept: string) {
  // Android makes room by itself, and its camera's last photo can still be needed.
  if (!isIoS) return;
  for (const name of [...PICKED, UPLOADS]) {
    try {
      const folder = new Directory(Paths.cache, name);
      const copies = folder.exists ? folder.list() : [];
      copies.filter((copy) => !kept.includes(copy.name)).forEach((copy) => copy.delete());
    } catch {
      // The next start tries again.
    }
  }
}
