import { type ApiResult, communityApi } from '@/api';
import type { UploadQuery, UploadReply } from '@/api/community/posts';
import { createSignal } from '@/lib/signal';
import { showSnackbar } from '@/state/snackbar';

import { type Attachment, createAttachments, storedMedia } from './attachments';
import { COMPOSING, EDITING } from './modes';
import { waitsForFiles } from './postDraft';

jest.mock('@/state/snackbar');

const turn = () => new Promise((done) => setTimeout(done));
const photo = (name: string) => ({ uri: `file:///${name}`, name, type: 'image/jpeg', width: 3, height: 4 });

let uploads: { query: UploadQuery; done: (result: ApiResult<UploadReply>) => void }[];

beforeEach(() => {
  uploads = [];
  jest.mocked(showSnackbar).mockClear();
  jest.spyOn(communityApi, 'uploadFiles').mockImplementation((query, _form, _progress, _cancel, done) => {
    uploads.push({ query, done });
  });
});

async function answer(index: number, status = 200, url = `u${index}`) {
  await turn();
  uploads[index]!.done({ status, data: { data: { url, aspect_ratio: 1.777 } } });
  await turn();
}

function pickTwo() {
  const attachments = createAttachments(COMPOSING, createSignal<Attachment[]>([]));
  attachments.add('image', 'library', [photo('a'), photo('a')]);
  const urls = () => storedMedia(attachments.list.get()).map(({ url }) => url);
  return { attachments, urls, idAt: (index: number) => attachments.list.get()[index]!.id };
}

test('a selection is done when its last upload responds, and keeps its order', async () => {
  const { attachments, urls } = pickTwo();
  await answer(1);
  expect(waitsForFiles(attachments.list.get())).toBe(true);
  expect(showSnackbar).not.toHaveBeenCalled();
  await answer(0);
  expect(urls()).toEqual(['u0', 'u1']);
  expect(jest.mocked(showSnackbar).mock.calls).toEqual([[COMPOSING.uploaded]]);
});

test.each([
  [500, 'u', COMPOSING.uploadFailed],
  [201, 'u', COMPOSING.uploadError],
  [200, '', COMPOSING.uploadError],
])('status %i with URL "%s" marks the upload as failed until it is retried', async (status, url, text) => {
  const { attachments, urls, idAt } = pickTwo();
  await answer(0, status, url);
  await answer(1);
  expect(jest.mocked(showSnackbar).mock.calls).toEqual([[text]]);
  expect(urls()).toEqual(['u1']);
  expect(waitsForFiles(attachments.list.get())).toBe(false);

  attachments.retry(idAt(0));
  attachments.retry(idAt(0));
  await answer(2);
  expect(uploads).toHaveLength(3);
  expect(urls()).toEqual(['u2', 'u1']);
  expect(showSnackbar).toHaveBeenLastCalledWith(COMPOSING.uploaded);
});

test('the response is ignored if the file was removed or the composer closed', async () => {
  const { attachments, urls, idAt } = pickTwo();
  const close = attachments.open();
  attachments.remove(idAt(0));
  await answer(0);
  expect(attachments.list.get()).toHaveLength(1);
  close();
  await answer(1, 500);
  expect(urls()).toEqual([]);
  expect(showSnackbar).not.toHaveBeenCalled();
});

test.each([
  [COMPOSING, 'portrait'],
  [EDITING, undefined],
])('a camera photo includes its dimensions and is ordered after library photos', async (mode, orientation) => {
  const attachments = createAttachments(mode, createSignal<Attachment[]>([]));
  attachments.add('image', 'camera', [photo('shot')]);
  attachments.add('image', 'library', [photo('old')]);
  await answer(0);
  await answer(1);
  expect(uploads.map(({ query }) => query.orientation)).toEqual([orientation, undefined]);
  expect(storedMedia(attachments.list.get()).map(({ metadata }) => metadata)).toEqual([
    { aspect_ratio: '1.78' },
    { aspect_ratio: '1.78', width: 3, height: 4 },
  ]);
});
