import { createAudioPlayer } from 'expo-audio';

import { convertToTimeFormat } from '@/lib/format/words';
import { showSnackbar } from '@/state/snackbar';

import { cleanRecorder, currentSound, pausePlay, startPlay } from './audioPlayer';

jest.mock('@/state/snackbar');
jest.mock('@/platform/audioSession', () => ({ beginAudioSession: () => () => {} }));
jest.mock('expo-audio', () => ({
  setAudioModeAsync: async () => {},
  createAudioPlayer: jest.fn(() => ({
    addListener: jest.fn(),
    play: jest.fn(),
    pause: jest.fn(),
    remove: jest.fn(),
    release: jest.fn(),
  })),
}));

const players = () => jest.mocked(createAudioPlayer).mock.results.map(({ value }) => value);
const wait = (time = 0) => jest.advanceTimersByTimeAsync(time);

/** Emits a status update from the native player with this index. */
const emitStatus = (index: number, status: object) =>
  players()[index].addListener.mock.calls[0][1]({ isLoaded: true, playing: true, duration: 20, ...status });

beforeEach(async () => {
  jest.useFakeTimers();
  cleanRecorder();
  await wait();
  jest.clearAllMocks();
});

test('a sound loads, pauses on request or for a call, resumes at its position, and ends', async () => {
  startPlay('a', 'a.mp3');
  await wait();
  emitStatus(0, { currentTime: 3 });
  expect(currentSound.get()?.status).toBe('loading');
  await wait(250);
  pausePlay('other');
  expect(currentSound.get()?.status).toBe('playing');

  pausePlay('a');
  startPlay('a', 'a.mp3');
  await wait(60_000);
  expect(currentSound.get()).toEqual({ id: 'a', status: 'playing', position: 3, duration: 20 });
  expect(players()).toHaveLength(1);

  emitStatus(0, { playing: false });
  expect(currentSound.get()?.status).toBe('paused');
  emitStatus(0, { didJustFinish: true });
  expect(currentSound.get()).toBeNull();
});

test('starting a second sound closes the first and ignores its events', async () => {
  startPlay('a', 'a.mp3');
  startPlay('b', 'b.mp3');
  await wait();
  emitStatus(0, { error: 'Too late' });
  expect(players().map(({ release }) => release.mock.calls.length)).toEqual([1, 0]);
  expect(currentSound.get()?.id).toBe('b');
  expect(showSnackbar).not.toHaveBeenCalled();
});

test.each([
  ['fails', () => emitStatus(0, { error: 'Source error' })],
  ['never answers', () => wait(15_000)],
])('a sound that %s is stopped with an error message', async (_, happen) => {
  startPlay('a', 'a.mp3');
  await wait();
  await happen();
  expect(currentSound.get()).toBeNull();
  expect(showSnackbar).toHaveBeenCalledWith('Something went wrong');
});

test('long durations include hours', () => {
  expect([undefined, 75.9, 3700].map(convertToTimeFormat)).toEqual(['00:00', '01:15', '1:01:40']);
});
