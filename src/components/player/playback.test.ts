import { Playback, type PlaybackHost } from './playback';

/** A player for a 60-second video, with a host that stores the position as the feed does. */
function openPlayer(settings: PlaybackHost = {}) {
  const saved: number[] = [];
  const element = { seek: jest.fn(), replay: jest.fn(), isPlaying: () => true };
  const host: PlaybackHost = { currentTime: 0, ...settings, saveVideoTimeStamp: (seconds) => void keep(seconds) };
  const playback = new Playback(host);
  const setHostTime = (currentTime: number) => playback.setHost({ ...host, currentTime });
  const keep = (seconds: number) => {
    saved.push(seconds);
    setHostTime(seconds);
  };

  const unmount = playback.mount();
  if (!settings.autoplay) playback.pressPlayButton();
  playback.attach(element);
  playback.loaded(60);
  return {
    playback,
    saved,
    element,
    setHostTime,
    unmount,
    /** Simulates playback up to this position. */
    watchTo: (seconds: number) => {
      for (const late of [1, 0.5, 0]) playback.progressed(seconds - late);
    },
    /** The target of the last seek. */
    soughtTo: () => element.seek.mock.lastCall?.[0],
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['back', 4, 60, 0],
  ['back', 25, 60, 15],
  ['forward', 25, 60, 35],
  ['forward', 57, 60, 55],
  ['forward', 1, 3, 3],
])('skipping %s at %p s of %p goes to %p s', (direction, from, duration, to) => {
  const { playback, watchTo, soughtTo } = openPlayer();
  playback.loaded(duration);
  watchTo(from);
  playback.pressPlayButton();
  if (direction === 'back') playback.skipBack();
  else playback.skipForward();
  expect(soughtTo()).toBe(to);
  expect(playback.isPlaying).toBe(true);
});

test('a pause is reported once, 10 s after the last progress, and the end as 0', () => {
  const { playback, saved, watchTo } = openPlayer();
  watchTo(40);
  playback.pressPlayButton();
  jest.advanceTimersByTime(9000);
  playback.progressed(40);
  expect(saved).toEqual([]);
  jest.advanceTimersByTime(1000);
  expect(saved).toEqual([40]);

  playback.onPlayPress();
  watchTo(60);
  playback.ended();
  playback.progressed(59.9);
  jest.advanceTimersByTime(60000);
  expect(saved).toEqual([40, 0]);
});

test('resumes at its position, unless the full-screen player went further', () => {
  const { playback, saved, element, setHostTime, watchTo, soughtTo } = openPlayer({ currentTime: 10 });
  expect(soughtTo()).toBe(10);
  watchTo(40);
  playback.pressPlayButton();
  playback.onPlayPress();
  expect(element.seek).toHaveBeenCalledTimes(1);

  playback.pressPlayButton();
  jest.advanceTimersByTime(15000);
  playback.seek(20);
  playback.onPlayPress();
  expect(soughtTo()).toBe(20);

  playback.pressFullScreen();
  expect(saved).toEqual([40, 20]);
  playback.progressed(20.1);
  setHostTime(28);
  jest.advanceTimersByTime(10000);
  expect(saved).toEqual([40, 20]);
  playback.onPlayPress();
  expect(soughtTo()).toBe(28);
});

test('reports its position immediately on unmount, and only once', () => {
  const { saved, watchTo, unmount } = openPlayer({ autoplay: true });
  watchTo(12);
  unmount();
  jest.advanceTimersByTime(10000);
  expect(saved).toEqual([12]);
});

test('shows the poster at the end, and replays from 0 regardless of the stored position', () => {
  const { playback, element, setHostTime, soughtTo } = openPlayer({ endWithThumbnail: true, currentTime: 30 });
  playback.ended();
  setHostTime(30);
  playback.attach(null);
  playback.pressPlayButton();
  element.seek.mockClear();
  playback.attach(element);
  playback.loaded(60);
  expect(soughtTo()).toBeUndefined();
  expect(playback.isPlaying).toBe(true);
});

test('restarts from 0 when looping', () => {
  const { playback, saved, element } = openPlayer({ loop: true });
  playback.ended();
  expect(element.replay).toHaveBeenCalled();
  expect(playback.isPlaying).toBe(true);
  expect(saved).toEqual([0]);
});
