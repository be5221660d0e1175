import { accountApi } from '@/api';
import { cleanRecorder, closeSound } from '@/components/audio/audioPlayer';
import { openTrack, type TrackStatus } from '@/platform/lessonAudio';
import { session } from '@/state/auth/session';
import { readPosition, savePosition } from '@/state/lessonProgress';

import { audioReport, type Place } from '../lessonRules';
import { createAudioPlayback } from './audioPlayback';

jest.mock('@/api', () => ({
  ...jest.requireActual('@/api'),
  accountApi: { updateCourseVideoWatchTime: jest.fn((_, done) => done({ status: 200 })) },
}));
jest.mock('@/platform/sound', () => ({}));
jest.mock('@/platform/lessonAudio', () => ({ openTrack: jest.fn() }));

const place = { cohort: { _id: 'c', modules: [] }, module: { _id: 'm' }, lesson: { _id: 'l' } } as unknown as Place;
const send = jest.mocked(accountApi.updateCourseVideoWatchTime);
const reports = () => send.mock.calls.map(([body]) => `${body.currentProgress}/${body.lessonDuration} ${body.status}`);
const wait = (milliseconds = 0) => jest.advanceTimersByTimeAsync(milliseconds);
const listener = () => jest.mocked(openTrack).mock.lastCall![2];
const emit = (position: number, more?: Partial<TrackStatus>) =>
  listener().onStatus({ isPlaying: true, position, duration: 300.9, didFinish: false, ...more });

const track = {
  play: jest.fn(),
  pause: jest.fn(),
  seek: jest.fn(),
  setRate: jest.fn(),
  setMuted: jest.fn(),
  leaveLockScreen: jest.fn(),
  close: jest.fn(),
};

async function start(stored = 0) {
  await savePosition('key', stored);
  const playback = createAudioPlayback({
    url: 'https://cdn.test/a.mp3',
    key: 'key',
    nowPlaying: { artwork: 1 },
    reportOf: (position, duration) => audioReport(place, position, duration),
  });
  playback.open();
  await wait();
  emit(0, { isPlaying: false });
  playback.play();
  return playback;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(openTrack).mockResolvedValue(track);
  session.set({ member: 'me', commData: '' });
});
afterEach(() => {
  cleanRecorder();
  jest.clearAllTimers();
});

test('the position is stored while playing, and reported once, 10 seconds after a pause', async () => {
  const playback = await start(30);
  expect(track.seek).toHaveBeenCalledWith(30);
  await wait(10_000);
  emit(40);
  expect(await readPosition('key')).toBe(40);
  emit(61.4);
  playback.pause();
  await wait(9_999);
  expect(reports()).toEqual([]);
  await wait(60_000);
  expect(reports()).toEqual(['62/300 IN_PROGRESS']);
  expect(await readPosition('key')).toBe(61.4);
});

test('the natural end reports the full length, also of a replay', async () => {
  const playback = await start();
  emit(298.9);
  emit(300.9, { didFinish: true, isPlaying: false });
  emit(300.9, { didFinish: true, isPlaying: false });
  await wait(500);
  playback.play();
  emit(1);
  emit(300.9, { didFinish: true, isPlaying: false });
  await wait(60_000);
  expect(reports()).toEqual(['301/300 COMPLETED', '301/300 COMPLETED']);
});

test('a stream at position 0 has not ended; it goes on in the background, and other sound pauses it', async () => {
  const playback = await start();
  emit(0, { duration: 0 });
  // What the home does when the app moves to the background.
  closeSound();
  expect(playback.state.get().phase).toBe('playing');
  cleanRecorder();
  expect(playback.state.get().phase).toBe('paused');
  await wait(60_000);
  expect(reports()).toEqual([]);
});

test('a lesson that is left during a call does not go on after it', async () => {
  const playback = await start();
  emit(12, { isPlaying: false });
  playback.suspend();
  expect(track.pause).toHaveBeenCalled();
});

test('a failed track can be loaded again, at its last position', async () => {
  const playback = await start();
  emit(12);
  listener().onError();
  expect(playback.state.get().phase).toBe('failed');
  playback.retry();
  await wait();
  emit(0, { isPlaying: false });
  expect(playback.state.get()).toMatchObject({ phase: 'paused', position: 12 });
});
