import { Platform } from 'react-native';

import { queueUpload } from './uploadQueue';

const mockAwake = new Set<string>();
jest.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: async (tag: string) => void mockAwake.add(tag),
  deactivateKeepAwake: async (tag: string) => void mockAwake.delete(tag),
}));

/** Lets pending promises settle. */
const settled = () => new Promise(setImmediate);

test('the phone stays awake until the last upload has ended', async () => {
  let end = () => {};
  const long = queueUpload(() => new Promise<void>((resolve) => (end = resolve)));
  await expect(queueUpload(() => Promise.reject(new Error('offline')))).rejects.toThrow('offline');
  await settled();
  expect(mockAwake.size).toBe(1);
  end();
  await long;
  await settled();
  expect(mockAwake.size).toBe(0);
});

describe('with a clock', () => {
  beforeEach(() => void jest.useFakeTimers());
  afterEach(() => void jest.useRealTimers());

  /** Runs until it is aborted or `end` is called. */
  function start() {
    let report: (progress: { loaded: number; total: number }) => void = () => {};
    const upload = { state: 'waiting', end() {}, report: (loaded: number) => report({ loaded, total: 100e6 }) };
    queueUpload((signal, onProgress) => {
      report = onProgress;
      upload.state = 'running';
      return new Promise<void>((resolve, reject) => {
        upload.end = resolve;
        signal.addEventListener('abort', reject);
      });
    }).then(
      () => (upload.state = 'done'),
      () => (upload.state = 'given up'),
    );
    return upload;
  }

  test('three uploads run at once, and only a running one can stall', async () => {
    const uploads = Array.from({ length: 5 }, start);
    const states = () => uploads.map(({ state }) => state);
    await jest.advanceTimersByTimeAsync(50_000);
    expect(states()).toEqual(['running', 'running', 'running', 'waiting', 'waiting']);
    uploads[0]!.end();
    await jest.advanceTimersByTimeAsync(20_000);
    expect(states()).toEqual(['done', 'given up', 'given up', 'running', 'running']);
    await jest.advanceTimersByTimeAsync(50_000);
    expect(states().slice(3)).toEqual(['given up', 'given up']);
  });

  test('once a file is sent, the server gets a second more for each megabyte', async () => {
    const upload = start();
    upload.report(50e6);
    await jest.advanceTimersByTimeAsync(59_000);
    // Android leaves out the last report if it comes soon after another.
    upload.report(99e6);
    await jest.advanceTimersByTimeAsync(158_000);
    expect(upload.state).toBe('running');
    await jest.advanceTimersByTimeAsync(2000);
    expect(upload.state).toBe('given up');
  });
});

test.each([
  ['ios', 300e6, 300e6],
  ['android', 600e6, 300e6],
  // As a 32-bit integer.
  ['android', 2400e6 - 2 ** 32, 1200e6],
] as const)('%s reports %d bytes when %d are sent', (os, reported, sent) => {
  jest.replaceProperty(Platform, 'OS', os);
  const request = new (jest.requireActual('react-native/Libraries/Network/XMLHttpRequest').default)();
  request.__didCreateRequest(1);
  const onProgress = jest.fn();
  request.upload.onprogress = onProgress;
  request.__didUploadProgress(1, reported, 1500e6);
  expect(onProgress.mock.calls[0][0]).toMatchObject({ loaded: sent, total: 1500e6 });
});
