// Android can end the app while its camera or gallery is open. `getPendingResultAsync` then finds nothing, since it needs
// what is saved when the activity is destroyed, and a process ends without that (expo-modules-core 58.2.4,
// `ActivityResultsManager.onHostDestroy`). But the camera has written its photo to the picker's folder.
import { Directory, File, Paths } from 'expo-file-system';
import { manipulateAsync } from 'expo-image-manipulator';

import { isIoS } from './os';
import { tokenStorage } from './tokenStorage';
import type { PickedFile, UnfinishedPick } from './types';

const KEY = 'openPicker';
const FOLDER = 'ImagePicker';

/** Remembers that a picker is open. `place` is plain data that says who gets the photo. */
export async function whileOpen<Picked>(pick: () => Promise<Picked>, place?: unknown): Promise<Picked> {
  if (isIoS) return pick();
  await tokenStorage.setToken(KEY, { at: Date.now(), place });
  try {
    return await pick();
  } finally {
    await tokenStorage.removeToken(KEY);
  }
}

async function photoSince(at: number): Promise<PickedFile | undefined> {
  const folder = new Directory(Paths.cache, FOLDER);
  const files = folder.exists ? folder.list().filter((entry) => entry instanceof File) : [];
  const [newest] = files
    // The file is there from the start, and is empty until a photo is taken.
    .filter(({ size, modificationTime }) => size > 0 && (modificationTime ?? 0) >= at)
    .sort((a, b) => b.modificationTime! - a.modificationTime!);
  if (!newest) return undefined;
  // Turns it upright, too.
  const { uri, width, height } = await manipulateAsync(newest.uri, []);
  return { uri, width, height, name: 'photo.jpg', type: 'image/jpeg' };
}

/** The picker that was open when the app ended, if any, with the camera's photo. Returns it once. */
export async function unfinishedPick(): Promise<UnfinishedPick | undefined> {
  const stored = !isIoS && (await tokenStorage.fetchToken(KEY));
  if (!stored) return undefined;
  await tokenStorage.removeToken(KEY);
  const { at, place } = JSON.parse(stored) as { at: number; place?: unknown };
  return { at, place, photo: place ? await photoSince(at).catch(() => undefined) : undefined };
}
