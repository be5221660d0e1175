import { microphone } from './microphone';

jest.mock('./os', () => ({ isIoS: false }));
jest.mock('./awake', () => ({ stayAwake: () => () => {} }));

// As expo-audio 58.0.12 does on Android.
const mockPhone = { playsMusic: true, written: {} };
jest.mock('expo-audio', () => ({
  RecordingPresets: { HIGH_QUALITY: {} },
  setAudioModeAsync: async () => {},
  createAudioPlayer: () => ({
    play: () => (mockPhone.playsMusic = false),
    remove: () => (mockPhone.playsMusic = true),
    release() {},
  }),
}));
jest.mock('expo', () => ({
  requireNativeModule: () => ({
    AudioRecorder: class {
      uri = 'file:///a.m4a';
      prepareToRecordAsync = async () => {};
      record() {}
      stop = async () => mockPhone.written;
      release() {}
    },
  }),
}));

test("other apps' music pauses during a recording, and goes on at once afterwards", async () => {
  mockPhone.written = { url: 'file:///a.m4a' };
  const recording = await microphone.record();
  expect(mockPhone.playsMusic).toBe(false);
  expect(await recording.stop()).toBe('file:///a.m4a');
  expect(mockPhone.playsMusic).toBe(true);
});

test('a recording that ended before any sound arrived has failed', async () => {
  mockPhone.written = {};
  const recording = await microphone.record();
  await expect(recording.stop()).rejects.toThrow();
});
