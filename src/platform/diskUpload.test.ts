import { File, Paths, type UploadOptions } from 'expo-file-system';

import { diskUpload } from './diskUpload';
import { fileForm } from './fileForm';

// As on phones.
globalThis.FormData = jest.requireActual('react-native/Libraries/Network/FormData').default;

const uploadAsync = jest.fn();
const sent: (UploadOptions & { address: string; file: File })[] = [];
jest.spyOn(File.prototype, 'createUploadTask').mockImplementation(function (this: File, address, options) {
  sent.push({ ...options, address, file: this });
  return { uploadAsync } as never;
});

async function upload(bytes: number, name: string) {
  jest.spyOn(File.prototype, 'size', 'get').mockReturnValue(bytes);
  const video = new File(Paths.cache, 'picked.mov');
  video.create({ overwrite: true });
  const onProgress = jest.fn();
  const form = await fileForm({ uri: video.uri, name, type: 'video/quicktime' });
  return { reply: diskUpload(form, { address: 'https://a.test', headers: { OS: 'ios' }, onProgress }), onProgress };
}

test('iOS sends files from 50 MB on from the disk, named as in a form', async () => {
  expect((await upload(49_999_999, 'a.mov')).reply).toBeUndefined();

  uploadAsync.mockResolvedValueOnce('reply');
  const { reply, onProgress } = await upload(50_000_000, 'Lesson 1/2 ₹.mov');
  expect(await reply).toBe('reply');
  const [{ file, ...options }] = sent as [(typeof sent)[0]];
  expect(options).toMatchObject({
    address: 'https://a.test',
    headers: { OS: 'ios' },
    uploadType: 1,
    fieldName: 'file',
    mimeType: 'video/quicktime',
    sessionType: 'foreground',
  });
  expect(file.name).toBe('Lesson%201_2%20%E2%82%B9.mov');
  options.onProgress!({ bytesSent: 1, totalBytes: 4 });
  expect(onProgress).toHaveBeenCalledWith({ loaded: 1, total: 4 });
});

test('the copy is deleted after a failure too, and has a name that the disk takes', async () => {
  uploadAsync.mockImplementationOnce(async () => {
    expect(sent.at(-1)!.file.exists).toBe(true);
    throw new Error('offline');
  });
  await expect((await upload(50_000_000, `${'पाठ'.repeat(20)}.mov`)).reply).rejects.toThrow('offline');
  expect(sent.at(-1)!.file).toMatchObject({ name: 'file.mov', exists: false });
});
