import { File } from 'expo-file-system';

/** Deletes a temporary file that the app wrote. */
export function deleteFile(uri: string) {
  try {
    new File(uri).delete();
  } catch {
    // The system clears the cache folder eventually.
  }
}
