import { manipulateAsync } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';

import { pickPictures } from './media';

// The types are the browser's, which lack these.
const { File, Paths } = jest.requireActual('expo-file-system');

jest.mock('expo-image-manipulator', () => ({
  ...jest.requireActual('expo-image-manipulator'),
  manipulateAsync: jest.fn(),
}));
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchImageLibraryAsync: jest.fn(),
}));
jest.mock('./os', () => ({ isIoS: false, isBrowser: false }));

const ORIGINAL = { uri: 'file:///picked.jpeg', size: 7 };
const JPEG = { name: 'a.jpg', type: 'image/jpeg', size: 5, width: 30, height: 40 };

test.each([
  ['a HEIC photo becomes a JPEG', 'image/heic', 'photo', JPEG],
  ['one that Android writes as an empty file stays', 'image/heif', '', ORIGINAL],
  ['one that Android cannot read stays', 'image/heic', undefined, ORIGINAL],
  ['an animation stays', 'image/gif', 'photo', ORIGINAL],
])('%s', async (_case, mimeType, content, expected) => {
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({
    canceled: false,
    assets: [{ uri: ORIGINAL.uri, fileName: 'a.heic', mimeType, fileSize: 7, width: 40, height: 30 }],
  });
  jest.mocked(manipulateAsync).mockImplementation(async (_uri, actions) => {
    if (content === undefined) throw new Error('Loading bitmap failed');
    const file = new File(Paths.cache, 'made.jpg');
    file.create({ overwrite: true });
    // An unchanged picture may keep colours that Android can't write.
    if (content && actions?.length) file.write(content);
    return { uri: file.uri, width: 30, height: 40 };
  });
  expect(await pickPictures()).toEqual([expect.objectContaining(expected)]);
});
