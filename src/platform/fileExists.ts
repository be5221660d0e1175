import { File } from 'expo-file-system';

export function fileExists(uri: string) {
  try {
    return new File(uri).exists;
  } catch {
    return false;
  }
}
