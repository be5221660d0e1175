import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';

import { pickDocuments } from './pickDocument';

jest.mock('expo-document-picker');
jest.mock('./os', () => ({ isIoS: false, isBrowser: false }));

const asset = (uri: string, name: string, mimeType?: string) => ({ uri, name, mimeType, size: 7, lastModified: 0 });

test('Android’s documents are copied by the app, and keep their names and types', async () => {
  const copy = jest.spyOn(File.prototype, 'copy').mockResolvedValue();
  jest.mocked(getDocumentAsync).mockResolvedValue({
    canceled: false,
    assets: [asset('content://drive/acc%3D1', 'Plan (2).pdf', 'application/pdf'), asset('content://drive/b', 'notes')],
  });
  const picked = await pickDocuments();
  expect(getDocumentAsync).toHaveBeenCalledWith({ multiple: true, copyToCacheDirectory: false });
  expect(picked).toMatchObject([
    { name: 'Plan (2).pdf', type: 'application/pdf', size: 7 },
    { name: 'notes', type: 'application/octet-stream', size: 7 },
  ]);
  expect(copy.mock.contexts.map((source) => (source as File).uri)).toEqual([
    'content://drive/acc%3D1',
    'content://drive/b',
  ]);
  expect(copy.mock.calls.map(([target]) => target.uri)).toEqual(picked.map(({ uri }) => uri));
  expect(picked[0]!.uri).toMatch(/^file:.*\/DocumentPicker\/[\d.]+\.pdf$/);
});
