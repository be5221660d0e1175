import { MB } from '@/lib/units';
import { clearDeviceStorage, tokenStorage } from '@/platform/tokenStorage';

import { keepVideo, videoSource } from './keptVideos';

/** The saved files, oldest first, with their sizes. */
const mockFiles = new Map<string, number>();
const mockDownload = jest.fn();

jest.mock('expo-file-system', () => {
  class File {
    static downloadFileAsync(address: string, file: object) {
      return mockDownload(address, file);
    }
    uri: string;
    extension = '.mp4';
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    get name() {
      return this.uri.split('/').at(-1);
    }
    get exists() {
      return mockFiles.has(this.uri);
    }
    get size() {
      return mockFiles.get(this.uri);
    }
    get modificationTime() {
      return [...mockFiles.keys()].indexOf(this.uri);
    }
    delete() {
      mockFiles.delete(this.uri);
    }
  }
  const cache = {
    toString: () => 'file:///caches',
    list: () => [...mockFiles.keys()].reverse().map((uri) => new File(uri)),
  };
  return { File, Paths: { cache, basename: (path: string) => path.split('/').at(-1) } };
});

const addressOf = (id: string) => `https://videos.test/${id}.mp4`;
const pathOf = (id: string) => `file:///caches/${id}.mp4`;
const keep = (...ids: string[]) => ids.forEach((id) => keepVideo(addressOf(id), id));
const sourceOf = (id: string) => videoSource(addressOf(id), id);
const settle = () => new Promise((done) => setTimeout(done));

/** The ids of the videos that were downloaded, in that order. */
const downloaded = () => mockDownload.mock.calls.map(([address]) => /(\w+)\.mp4/.exec(address)?.[1]);

beforeEach(async () => {
  await clearDeviceStorage();
  mockFiles.clear();
  mockDownload.mockReset().mockImplementation(async (_, file) => {
    mockFiles.set(file.uri, 200 * MB);
    return file;
  });
});

test('two videos are downloaded at a time; a pressed one is next, and streamed until then', async () => {
  const ends: (() => void)[] = [];
  mockDownload.mockImplementation(async (_, file) => {
    await new Promise<void>((end) => ends.push(end));
    mockFiles.set(file.uri, MB);
    return file;
  });
  keep('a', 'b', 'c', 'd', 'c');
  await settle();
  expect(downloaded()).toEqual(['a', 'b']);
  expect(await sourceOf('d')).toBe(addressOf('d'));
  for (const expected of ['abd', 'abdc', 'abdc', 'abdc']) {
    ends.shift()!();
    await settle();
    expect(downloaded().join('')).toBe(expected);
  }
  expect(await sourceOf('d')).toBe(pathOf('d'));
  keep('d');
  await settle();
  expect(mockDownload).toHaveBeenCalledTimes(4);
});

test('a failed download stores no path, and the video is streamed', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  mockDownload.mockRejectedValue(new Error('Unable to download a file: response has status 404'));
  keep('a');
  await settle();
  expect(await tokenStorage.fetchToken(addressOf('a'))).toBeNull();
  expect(await sourceOf('a')).toBe(addressOf('a'));
});

test('a file that the system has deleted is streamed and downloaded again', async () => {
  keep('a');
  await settle();
  mockFiles.clear();
  expect(await sourceOf('a')).toBe(addressOf('a'));
  await settle();
  expect(await sourceOf('a')).toBe(pathOf('a'));
});

test('beyond 500 MB the oldest videos are deleted, except the one that plays', async () => {
  for (const id of ['a', 'b', 'c', 'd']) {
    keep(id);
    await settle();
    await sourceOf('a');
  }
  expect([...mockFiles.keys()]).toEqual([pathOf('a'), pathOf('d')]);
});

test('a post cannot access other storage keys or other folders', async () => {
  await tokenStorage.setToken('authToken', 'secret');
  expect(await videoSource('authToken', 'a')).toBe('');
  expect(await tokenStorage.fetchToken('authToken')).toBe('secret');
  keepVideo('file:///etc/hosts', 'a');
  for (const id of ['../a', '']) keepVideo(addressOf('a'), id);
  await settle();
  expect(mockDownload).not.toHaveBeenCalled();
});
