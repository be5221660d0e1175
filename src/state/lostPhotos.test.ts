import { renderHook, waitFor } from '@testing-library/react-native';
import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';

import { pickPictures, takePhoto } from '@/platform/media';
import { clearDeviceStorage } from '@/platform/tokenStorage';
import type { PickedFile } from '@/platform/types';

import { session } from './auth/session';
import { dropKeptTexts } from './keptTexts';
import { returnLostPhoto, useLostPhoto } from './lostPhotos';
import { snackbarMessage } from './snackbar';

// The types are the browser's, which lack these.
const { Directory, File, Paths } = jest.requireActual('expo-file-system');

jest.mock('@/platform/os', () => ({ os: 'android', isIoS: false, isBrowser: false }));

/** The app ends while a picker is open, so none returns. */
const endless = () => new Promise(() => {});
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  requestCameraPermissionsAsync: async () => ({ granted: true }),
  launchCameraAsync: jest.fn(() => endless()),
  launchImageLibraryAsync: jest.fn(() => endless()),
}));
jest.mock('expo-image-manipulator', () => ({
  ...jest.requireActual('expo-image-manipulator'),
  manipulateAsync: async (uri: string) => ({ uri, width: 30, height: 40 }),
}));

// Each moment is later than the last.
let clock = Date.now();
jest.spyOn(Date, 'now').mockImplementation(() => (clock += 1));

// The mocked disk counts its writes in place of the time.
const times = new Map<string, number>();
jest.spyOn(File.prototype, 'modificationTime', 'get').mockImplementation(function (this: { uri: string }) {
  return times.get(this.uri) ?? 0;
});

/** The picker's folder, with a file that it makes for the camera to fill. */
function shoot(name: string, content: string): string {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  folder.create({ intermediates: true, idempotent: true });
  const file = new File(folder, name);
  file.create({ overwrite: true });
  if (content) file.write(content);
  times.set(file.uri, Date.now());
  return file.uri;
}

async function photosFor(key: string) {
  const photos: PickedFile[] = [];
  await renderHook(() => useLostPhoto(key, (photo) => photos.push(photo)));
  return photos;
}

const untilOpen = (launch: jest.Mock) => waitFor(() => expect(launch).toHaveBeenCalled());

beforeEach(async () => {
  jest.clearAllMocks();
  dropKeptTexts();
  await clearDeviceStorage();
  snackbarMessage.set(undefined);
  session.set({ member: 'me', commData: '' });
});

test('a photo that was taken while the app had ended comes back once, to the chat that asked', async () => {
  shoot('earlier.jpeg', 'earlier');
  void takePhoto('square', { key: 'chat-1', screen: 'GroupChat' });
  await untilOpen(launchCameraAsync as jest.Mock);
  const uri = shoot('taken.jpeg', 'photo');
  await returnLostPhoto();
  expect(snackbarMessage.get()).toMatchObject({ action: { label: 'OPEN' } });
  expect(await photosFor('chat-2')).toEqual([]);
  expect(await photosFor('chat-1')).toEqual([{ uri, width: 30, height: 40, name: 'photo.jpg', type: 'image/jpeg' }]);
  expect(await photosFor('chat-1')).toEqual([]);
});

const openCamera = () => takePhoto('none', { key: 'post', screen: 'SharePost' });

test.each([
  ['the camera was closed', openCamera, launchCameraAsync, undefined],
  ['a picker that no screen gets back', () => pickPictures(), launchImageLibraryAsync, /pick the photo or video again/],
  ['no picker was open', undefined, undefined, undefined],
])('%s', async (_case, pick, launch, message) => {
  void pick?.();
  if (launch) await untilOpen(launch as jest.Mock);
  shoot('empty.jpeg', '');
  await returnLostPhoto();
  const text = snackbarMessage.get()?.text;
  if (message) expect(text).toMatch(message);
  else expect(text).toBeUndefined();
  expect(await photosFor('post')).toEqual([]);
});
