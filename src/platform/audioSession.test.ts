import { holdAudioSession } from './audioSession';
import { openSound } from './sound';

// As expo-audio 58.0.12 does on iPhones.
const mockSession = { isActive: false, keepers: new Set<object>() };
jest.mock('expo-audio', () => ({
  setAudioModeAsync: async () => {},
  createAudioPlayer(_: unknown, { keepAudioSessionActive = false }) {
    const endSoon = () => void setTimeout(() => (mockSession.isActive &&= mockSession.keepers.size > 0), 100);
    const player = {
      addListener() {},
      play() {
        mockSession.isActive = true;
        if (keepAudioSessionActive) mockSession.keepers.add(player);
      },
      pause: () => keepAudioSessionActive || endSoon(),
      remove: () => mockSession.keepers.delete(player) && endSoon(),
      release() {},
    };
    return player;
  },
}));

const listener = { onProgress() {}, onPlayingChange() {}, onEnd() {}, onError() {} };
const wait = (time = 2000) => jest.advanceTimersByTimeAsync(time);

beforeEach(() => void jest.useFakeTimers());

test("other apps' music comes back once nothing plays, and a video that takes over goes on", async () => {
  const sound = openSound('a.mp3', listener);
  for (const stop of [sound.pause, sound.close]) {
    sound.play();
    await wait();
    expect(mockSession.isActive).toBe(true);
    stop();
    await wait();
    expect(mockSession.isActive).toBe(false);
  }

  const next = openSound('b.mp3', listener);
  next.play();
  await wait();
  next.close();
  await wait(500);
  const endVideo = holdAudioSession();
  await wait();
  expect(mockSession.isActive).toBe(true);
  endVideo();
  await wait();
  expect(mockSession.isActive).toBe(false);
});
