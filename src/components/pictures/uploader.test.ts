import { transfers } from '@/api/transfers';
import { deletePicked } from '@/platform/pickedCopies';
import { snackbarMessage } from '@/state/snackbar';
import { store } from '@/state/store';

import { type Choice, createUploader } from './uploader';

jest.mock('@/platform/pickedCopies');

const flush = () => new Promise((resolve) => setTimeout(resolve));
const snackbar = () => store.getState().optimizeSlice.snackBarText;

function setUp() {
  const uploader = createUploader<string>();
  const requests: { name: string; form: FormData; end: (url?: string) => void }[] = [];
  const onDone = jest.fn();
  async function pick(name: string) {
    void uploader.start({
      file: { uri: name, name, type: 'image/png' },
      send: (form, file) => new Promise((end) => requests.push({ name: file.name, form, end })),
      failure: 'Upload failed',
      onDone,
    });
    await flush();
  }
  async function end(index: number, url?: string) {
    requests[index]!.end(url);
    await flush();
  }
  return {
    ...uploader,
    onDone,
    pick,
    end,
    requests,
    transfer: (index: number) => transfers.get(requests[index]!.form)!,
  };
}

test('a newer pick aborts the older upload, whose progress and result are ignored', async () => {
  const { pick, end, transfer, state, onDone } = setUp();
  await pick('a');
  await pick('b');
  expect(transfer(0).signal.aborted).toBe(true);
  transfer(1).onUploadProgress({ loaded: 2, total: 3 });
  transfer(0).onUploadProgress({ loaded: 9, total: 10 });
  expect(state.get()).toMatchObject({ isUploading: true, file: { name: 'b' }, progress: { percent: 66 } });
  await end(1, 'url-b');
  await end(0, 'url-a');
  expect(onDone.mock.calls).toEqual([['url-b']]);
  expect(state.get().isUploading).toBe(false);
});

test('"Try again" sends the same file, once', async () => {
  const { pick, end, requests, state, onDone, retry } = setUp();
  await pick('a');
  await end(0);
  expect(state.get()).toMatchObject({ isUploading: false, hasFailed: true, file: { name: 'a' } });
  expect(snackbar()).toBe('Upload failed');
  snackbarMessage.get()!.action!.onPress();
  retry();
  await flush();
  await end(1, 'url-a');
  expect(requests.map(({ name }) => name)).toEqual(['a', 'a']);
  expect(onDone.mock.calls).toEqual([['url-a']]);
});

test('cancelling is no failure, and withdraws "Try again"', async () => {
  const { pick, end, transfer, cancel, state } = setUp();
  await pick('a');
  cancel();
  expect(transfer(0).signal.aborted).toBe(true);
  await end(0);
  expect([state.get().hasFailed, snackbar()]).toEqual([false, '']);

  await pick('b');
  await end(1);
  cancel();
  expect([state.get().hasFailed, snackbar()]).toEqual([false, '']);
});

test('the copy of a picked file stays for "Try again", and is deleted once it is sent', async () => {
  const { pick, retry } = createUploader<string>();
  const send = jest.fn(async (): Promise<string | undefined> => 'url').mockResolvedValueOnce(undefined);
  await pick(async () => ({ file: { uri: 'copy', name: 'a', type: '' } }), { send, onDone() {} });
  expect(deletePicked).not.toHaveBeenCalled();
  retry();
  await flush();
  expect(deletePicked).toHaveBeenCalledWith('copy');
});

describe('while a phone fetches what was picked', () => {
  beforeEach(() => void jest.useFakeTimers());
  afterEach(() => void jest.useRealTimers());

  /** Opens a picker, which returns its choice once `choose` is called. */
  function openPicker() {
    const { pick, ...uploader } = createUploader<string>();
    const sent: string[] = [];
    let choose: (choice: Choice) => void = () => {};
    const open = () =>
      void pick(() => new Promise((resolve) => (choose = resolve)), {
        send: async (_form, { name }) => void sent.push(name),
        onDone() {},
      });
    open();
    const end = async (choice: Choice) => {
      choose(choice);
      await jest.advanceTimersByTimeAsync(0);
    };
    return { ...uploader, open, end, sent };
  }
  const video = { file: { uri: 'v', name: 'v', type: 'video/mp4' } };

  test('the form waits for it without a gap, but not while the picker opens', async () => {
    const { isWaiting, state, end, sent } = openPicker();
    expect(isWaiting.get()).toBe(false);
    await jest.advanceTimersByTimeAsync(60_000);
    expect(isWaiting.get()).toBe(true);
    const uploads: boolean[] = [];
    isWaiting.subscribe(() => void uploads.push(state.get().isUploading));
    await end(video);
    expect([isWaiting.get(), uploads, sent]).toEqual([false, [true], ['v']]);
  });

  test('"Cancel" drops it, and another file can be picked at once', async () => {
    const { isWaiting, cancel, end, open, sent } = openPicker();
    await jest.advanceTimersByTimeAsync(60_000);
    cancel();
    expect(isWaiting.get()).toBe(false);
    await end(video);
    expect(sent).toEqual([]);
    open();
    await end({ file: { ...video.file, name: 'w' } });
    expect(sent).toEqual(['w']);
  });

  test('a closed picker leaves a failed upload as it was', async () => {
    const { state, start, end } = openPicker();
    await start({ ...video, send: async () => undefined, onDone() {} });
    await end({});
    expect(state.get()).toMatchObject({ hasFailed: true, file: { name: 'v' } });
  });
});
