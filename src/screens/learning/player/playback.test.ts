import { accountApi } from '@/api';
import type { VideoEntry, VideoPlayerParams } from '@/navigation/params/learning';
import { plainStorage } from '@/platform/plainStorage';
import { session } from '@/state/auth/session';
import { readPosition, savePosition } from '@/state/lessonProgress';

import { lessonOf } from './lesson';
import { LessonPlayback } from './lessonPlayback';
import { playerPage, WebPlayback } from './webPlayback';

jest.mock('@/api', () => ({
  ...jest.requireActual('@/api'),
  accountApi: { updateCourseVideoWatchTime: jest.fn((_, done) => done({ status: 200 })) },
}));

const course = { courseID: 'c', isCourseLessons: true };
const entry = { videoUrl: 'https://cdn.test/a.mp4', lessonId: 'l', title: 'Charts', duration: 600 };
const { key } = lessonOf(course, entry);

const send = jest.mocked(accountApi.updateCourseVideoWatchTime);
const reports = () => send.mock.calls.map(([body]) => `${body.currentProgress} ${body.status}`);
const wait = (milliseconds = 60_000) => jest.advanceTimersByTimeAsync(milliseconds);
const watchState = async () => JSON.parse((await plainStorage.getItem('videosWatchStatus')) ?? '{}')[key];

beforeEach(async () => {
  jest.useFakeTimers();
  send.mockClear();
  session.set({ member: 'me', commData: '' });
  await plainStorage.removeAll();
});
afterEach(() => jest.useRealTimers());

describe('the native player', () => {
  function mount(params: VideoPlayerParams = course) {
    const playback = new LessonPlayback(lessonOf(params, entry));
    const seek = jest.fn();
    playback.attach({ seek, replay() {}, isPlaying: () => false });
    const play = (...positions: number[]) => positions.forEach((position) => playback.progressed(position));
    return { playback, seek, play, close: playback.mount() };
  }

  async function load(params?: VideoPlayerParams) {
    const player = mount(params);
    await player.playback.loaded(600);
    return player;
  }

  test('closing while it loads saves and reports nothing', async () => {
    await savePosition(key, 125.4);
    const { playback, play, close } = mount();
    play(0);
    const loading = playback.loaded(600);
    close();
    await loading;
    await wait();
    expect([await readPosition(key), reports(), await watchState()]).toEqual([125.4, [], undefined]);
  });

  test.each([
    [125.4, [[125.4]]],
    [0, []],
    [600, []],
  ])('with %d stored it seeks %j', async (position, seeks) => {
    await savePosition(key, position);
    const { seek } = await load();
    expect(seek.mock.calls).toEqual(seeks);
  });

  test('throttles reports, ignores a stale position, and sends one last report on closing', async () => {
    await savePosition(key, 100);
    const { play, close } = await load();
    play(0, 100.2, 101, 102.1);
    await wait(10_000);
    play(103.5);
    close();
    await wait();
    expect(reports()).toEqual(['101 IN_PROGRESS', '103 IN_PROGRESS', '104 IN_PROGRESS']);
    expect(send.mock.calls.map(([{ title }]) => title)).toEqual([undefined, undefined, 'Charts']);
    expect([await readPosition(key), await watchState()]).toEqual([103.5, 'IN_PROGRESS']);
  });

  test.each([{ ...course, isOwner: true }, { courseID: 'c' }])('reports nothing for %j', async (params) => {
    const { playback, play, close } = await load(params);
    play(1);
    playback.ended();
    await wait();
    close();
    expect([reports(), await readPosition(key)]).toEqual([[], 600]);
  });

  test.each<[string, (playback: LessonPlayback) => void]>([
    ['played', (playback) => playback.ended()],
    ['dragged', (playback) => playback.seekTo(600)],
  ])('closing after it was %s to the end reports one completion', async (_, finish) => {
    const { playback, play, close } = await load();
    play(1, 2);
    await wait(500);
    finish(playback);
    play(599);
    close();
    await wait();
    expect(reports()).toEqual(['1 IN_PROGRESS', '600 COMPLETED']);
    expect([await readPosition(key), await watchState()]).toEqual([600, 'COMPLETED']);
  });

  test('an immediate replay does not lose the completion', async () => {
    const { playback, close } = await load();
    playback.ended();
    playback.replay();
    close();
    await wait();
    expect(reports()).toEqual(['600 COMPLETED', '0 IN_PROGRESS']);
  });

  test('a repeated position is a stall only while playing', async () => {
    const { playback, play } = await load();
    const stallsAfter = (...positions: number[]) => (play(...positions), playback.state.get().isStalled);
    expect([stallsAfter(1, 1), stallsAfter(2)]).toEqual([true, false]);
    playback.pause();
    expect(stallsAfter(2, 2)).toBe(false);
  });

  test('stays paused if the app went to the background while loading', async () => {
    const { playback } = mount();
    playback.pause();
    await playback.loaded(600);
    expect(playback.state.get()).toMatchObject({ phase: 'ready', isPaused: true });
  });
});

describe('the web player', () => {
  function mount(params: VideoPlayerParams = course, fields?: VideoEntry) {
    const playback = new WebPlayback(lessonOf(params, { ...entry, ...fields }));
    const post = (event: string, position: unknown) => playback.receive(`video_${event}_event--separator--${position}`);
    return { playback, post };
  }

  test.each([
    [{}, 40],
    [{ videoCurrentTime: '12.5' }, 12.5],
    [{ videoCurrentTime: 600 }, 0],
    [{ duration: undefined }, 0],
  ])('with 40 stored and %j it starts at %d', async (fields, start) => {
    await savePosition(key, 40);
    expect(await mount(course, fields).playback.startPosition()).toBe(start);
  });

  test('reports seeks and the end at once, and nothing stale afterwards', async () => {
    const { post } = mount();
    post('timeprogress', 0);
    post('seek', 'soon');
    post('seek', 12.1);
    await wait(500);
    post('timeprogress', 13.5);
    await wait(500);
    post('timeprogress', 599);
    post('end', 600);
    post('timeprogress', 600);
    await wait();
    expect(reports()).toEqual(['13 IN_PROGRESS', '14 IN_PROGRESS', '600 COMPLETED']);
    expect(await watchState()).toBe('COMPLETED');
  });

  test('stores and reports nothing for the owner', async () => {
    const { playback, post } = mount({ ...course, isOwner: true });
    post('end', 600);
    playback.flush();
    expect([reports(), await readPosition(key)]).toEqual([[], 0]);
  });

  test('escapes URLs, and drops those that are not http', () => {
    const page = playerPage({ videoUrl: 'https://a.test/"></script>', thumbnail: 'javascript:alert(1)' }, NaN, false);
    expect(page).toContain('src="https://a.test/&#34;&#62;&#60;/script&#62;"');
    expect(page).toContain('poster=""');
    expect(page).toContain('var start = 0;');
  });
});
