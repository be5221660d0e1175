import { File } from 'expo-file-system';

/** False once the system has cleared a file that the app wrote or picked. */
export function hasFile(uri: string) {
  try {
    return new File(uri).exists;
  } catch {
    return false;
  }
}
