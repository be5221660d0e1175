import { clearDeviceStorage, tokenStorage } from '@/platform/tokenStorage';

import { keepVideo, videoSource } from './keptVideos';

const mockFiles = new Set<string>();
const mockDownload = jest.fn();

jest.mock('expo-file-system', () => ({
  Paths: { cache: 'file:///caches' },
  File: class {
    static downloadFileAsync(address: string, file: object) {
      return mockDownload(address, file);
    }
    uri: string;
    exists: boolean;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
      this.exists = mockFiles.has(this.uri);
    }
  },
}));

const ADDRESS = 'https://videos.test/talk.mp4';
const PATH = 'file:///caches/a1.mp4';

beforeEach(async () => {
  await clearDeviceStorage();
  mockFiles.clear();
  mockDownload.mockReset().mockImplementation(async (_, file) => {
    mockFiles.add(file.uri);
    return file;
  });
});

test('a video is downloaded once, and playback waits for a running download', async () => {
  const [, , source] = await Promise.all([keepVideo(ADDRESS, 'a1'), keepVideo(ADDRESS, 'a1'), videoSource(ADDRESS)]);
  await keepVideo(ADDRESS, 'a1');
  expect(source).toBe(PATH);
  expect(mockDownload).toHaveBeenCalledTimes(1);
});

test('a failed download stores no path, and the video is streamed', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  mockDownload.mockRejectedValue(new Error('Unable to download a file: response has status 404'));
  await keepVideo(ADDRESS, 'a1');
  expect(await tokenStorage.fetchToken(ADDRESS)).toBeNull();
  expect(await videoSource(ADDRESS)).toBe(ADDRESS);
});

test('the stored path is cleared when the system has deleted the file', async () => {
  await keepVideo(ADDRESS, 'a1');
  mockFiles.clear();
  expect(await videoSource(ADDRESS)).toBe(ADDRESS);
  expect(await tokenStorage.fetchToken(ADDRESS)).toBeNull();
});

test('a post cannot access other storage keys or other folders', async () => {
  await tokenStorage.setToken('authToken', 'secret');
  expect(await videoSource('authToken')).toBe('');
  expect(await tokenStorage.fetchToken('authToken')).toBe('secret');
  await Promise.all([keepVideo('file:///etc/hosts', 'a1'), keepVideo(ADDRESS, '../a1'), keepVideo(ADDRESS, '')]);
  expect(mockDownload).not.toHaveBeenCalled();
});
