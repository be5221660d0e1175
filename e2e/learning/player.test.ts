import type { Page } from '@playwright/test';

import type { SampleBackend } from '../../sample-backend/server';
import type { LessonProgressUpdate } from '../../src/api/account/courses';
import { button, enter, expect, members, namesOf, open, test } from '../app';

const lessonAt = (videoUrl: string, fields?: object) => ({
  videoUrl,
  title: 'Reading a price chart',
  group_id: 'basics',
  lessonId: 'charts',
  duration: 60,
  ...fields,
});

const keyOf = (url: string) => `module_basics_lesson_charts_${url}`;

const play = (page: Page, ...videos: object[]) =>
  open(page, 'VideoPlayerScreen', { videos, courseID: 'course', isCourseLessons: true, type: 'video' });

const store = (page: Page, url: string, position: number) =>
  page.evaluate((json) => localStorage.setItem('app/videosConfig', json), JSON.stringify({ [keyOf(url)]: position }));

const stored = (page: Page, map: string) =>
  page.evaluate((name) => JSON.parse(localStorage.getItem(`app/${name}`) ?? 'null'), map);

const reportsOf = (backend: SampleBackend) =>
  backend.callsOf('refreshProgress').map(({ body }) => body as LessonProgressUpdate);

const video = (page: Page) => page.locator('video').filter({ visible: true });

async function drag(page: Page, name: string, from: number, to: number) {
  const slider = page.getByRole('slider', { name });
  // Waits until the bar has slid in and nothing covers it.
  await slider.hover();
  const { x, y, width, height } = (await slider.boundingBox())!;
  await page.mouse.move(x + width * from, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width * to, y + height / 2, { steps: 3 });
  await page.mouse.up();
}

/** Sends the app to the background and back, which pauses the video and keeps the controls on screen. */
async function switchApps(page: Page) {
  await page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });
  await expect(button(page, 'Play')).toBeVisible();
  await expect(video(page)).toHaveJSProperty('paused', true);
}

test('a lesson resumes, obeys its controls, completes and leads to the next', async ({ page, backend, baseURL }) => {
  const url = `${baseURL}/media/video.mp4`;
  await enter(page, members.reader);
  await store(page, url, 21);
  await play(
    page,
    lessonAt(url, { subtitles: [{ src: `${baseURL}/media/video.srt` }] }),
    lessonAt(`${baseURL}/media/video.m3u8`, {
      title: 'Trends',
      lessonId: 'trends',
      subtitles: [{ src: `${baseURL}/media/late/video.srt` }],
    }),
  );
  await expect.poll(() => reportsOf(backend)[0]?.currentProgress).toBeGreaterThanOrEqual(21);
  await switchApps(page);
  await expect(button(page, 'Next')).toBeHidden();

  await drag(page, 'Position', 0.5, 7.5 / 60);
  await expect(page.getByText('Today we learn to read a price chart.')).toBeVisible();
  await page.getByTestId('left-column').dblclick({ position: { x: 20, y: 20 } });
  await expect(video(page)).toHaveJSProperty('currentTime', 0);

  await drag(page, 'Volume', 0.9, 0);
  await expect(video(page)).toHaveJSProperty('muted', true);
  await drag(page, 'Volume', 0.05, 1.2);
  await expect(video(page)).toHaveJSProperty('volume', 1);

  await button(page, 'Playback speed').click();
  await page.getByRole('radio', { name: '1.5 x' }).click();
  await expect(page.getByText('Playback Speed')).toBeHidden();
  await expect(video(page)).toHaveJSProperty('playbackRate', 1.5);
  await expect(video(page)).toHaveJSProperty('paused', false);
  await switchApps(page);
  await button(page, 'Playback speed').click();
  await expect(page.getByRole('radio', { name: '1.5 x' })).toBeChecked();
  await button(page, 'Cancel').click();
  await expect(page.getByText('Playback Speed')).toBeHidden();
  await switchApps(page);

  await drag(page, 'Position', 0.5, 0.98);
  await button(page, 'Play').click();
  await expect(button(page, 'Replay')).toBeVisible();
  await expect
    .poll(() => reportsOf(backend).at(-1))
    .toMatchObject({ courseId: 'course', moduleId: 'basics', lessonId: 'charts', status: 'COMPLETED' });
  expect(await stored(page, 'videosWatchStatus')).toEqual({ [keyOf(url)]: 'COMPLETED' });

  await button(page, 'Next').click();
  await expect.poll(() => reportsOf(backend).at(-1)?.lessonId).toBe('trends');
  await switchApps(page);
  await drag(page, 'Position', 0.5, 1.02);
  await expect(button(page, 'Replay')).toBeVisible();
  await expect(button(page, 'Next')).toBeHidden();
  await button(page, 'Back').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test('a missing video alerts the team and plays on retry; sign-out clears its progress', async ({
  page,
  backend,
  baseURL,
}) => {
  const url = `${baseURL}/media/late/video.mp4`;
  const alerts: string[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('/playback-alerts')) alerts.push(request.postDataJSON().text);
  });
  await enter(page, members.reader);
  await play(page, lessonAt(url));
  await expect(page.getByText('Video unavailable')).toBeVisible();
  await expect
    .poll(() => alerts)
    .toEqual([expect.stringContaining('"courseId":"course","moduleId":"basics","lessonId":"charts"')]);

  backend.hasLateMedia = true;
  backend.next('refreshProgress', { status: 500 });
  await button(page, 'Try again').click();
  await expect.poll(() => reportsOf(backend).length).toBeGreaterThan(0);
  await expect.poll(() => stored(page, 'videosConfig')).toEqual({ [keyOf(url)]: expect.any(Number) });
  expect(alerts).toHaveLength(1);

  backend.refuseTokens();
  await expect(page.getByPlaceholder('Enter number')).toBeVisible({ timeout: 30_000 });
  expect([await stored(page, 'videosConfig'), await stored(page, 'videosWatchStatus')]).toEqual([null, null]);
});

test('the pause button works while the controls are hidden', async ({ page, baseURL }) => {
  await enter(page, members.reader);
  await play(page, lessonAt(`${baseURL}/media/video.mp4`));
  const pause = button(page, 'Pause');
  await expect(pause).toBeVisible();
  await page.getByLabel('Hide controls').click({ position: { x: 200, y: 120 } });
  await expect(page.getByLabel('Show controls')).toBeAttached();
  const opacities = await pause.evaluate((element) => {
    const found = [];
    for (let view: Element | null = element; view; view = view.parentElement)
      found.push(getComputedStyle(view).opacity);
    return found;
  });
  // iOS ignores touches on views in an invisible one.
  expect(new Set(opacities)).toEqual(new Set(['1']));
  await pause.click();
  await expect(video(page)).toHaveJSProperty('paused', true);
});

test('shows the play button when the browser blocks autoplay', async ({ page, baseURL }) => {
  await enter(page, members.reader);
  await page.evaluate(() => {
    HTMLMediaElement.prototype.play = () => Promise.reject(new DOMException('', 'NotAllowedError'));
  });
  await play(page, lessonAt(`${baseURL}/media/video.mp4`));
  await expect(button(page, 'Playback speed')).toBeAttached();
  await expect(button(page, 'Play')).toBeVisible();
});

test('the web player resumes and completes, and runs no script from its URL', async ({ page, backend, baseURL }) => {
  const url = `${baseURL}/media/video.mp4?"></script><script>document.title='injected'</script>`;
  await enter(page, members.reader);
  await store(page, url, 40);
  await play(page, lessonAt(url, { play_on_web_player: true, web_player_note: 'Best with headphones' }));
  await expect(page.getByText('Best with headphones')).toBeVisible();
  await expect.poll(() => reportsOf(backend).length).toBeGreaterThan(0);

  const frame = page.frameLocator('iframe');
  await expect(frame.locator('script')).toHaveCount(1);
  await page.evaluate(() => postMessage('video_seek_event--separator--3', '*'));
  await frame.locator('video').evaluate((element: HTMLVideoElement) => {
    element.currentTime = 59;
    return element.play();
  });
  await expect.poll(() => stored(page, 'videosWatchStatus')).toEqual({ [keyOf(url)]: 'COMPLETED' });
  expect(reportsOf(backend).filter(({ currentProgress }) => currentProgress < 40)).toEqual([]);
});
