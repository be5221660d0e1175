import type { Locator, Page } from '@playwright/test';

import { ballot, pictures, sound, video } from '../../sample-backend/posts/everyKind';
import { by, post, type StoredPost, TAGS } from '../../sample-backend/posts/store';
import type { SampleBackend } from '../../sample-backend/server';
import { button, enter, expect, members, namesOf, open, screensOf, test } from '../app';
import { feedIsCached, wheel } from '../helpers/measure';

test.beforeEach(({ backend }) => backend.reset('plainFeed'));

/** Opens a feed of only these posts, with the ids a1, a2 and so on. */
async function openFeed(page: Page, backend: SampleBackend, ...posts: Partial<StoredPost>[]) {
  backend.state.posts = posts.map((fields, index) => post({ activity_id: `a${index + 1}`, ...fields }));
  await enter(page, members.reader);
}

const card = (page: Page, text: string) => page.getByTestId('feed-row').filter({ hasText: text });
const fillers = (count: number) =>
  Array.from({ length: count }, (_, n) => ({ ...pictures(3), caption: `Filler ${n + 1}.` }));

async function scrollTo(page: Page, target: Locator, step = 600) {
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, step);
    await expect(target).toBeInViewport({ timeout: 150 });
  }).toPass({ intervals: [0] });
}

const secondsOf = (player: Locator) => player.evaluate((element: HTMLVideoElement) => element.currentTime);

const playsPast = (player: Locator, seconds: number) =>
  expect.poll(() => secondsOf(player), { timeout: 30_000 }).toBeGreaterThan(seconds);

const poll = () => ballot('Tea or coffee?', { Tea: 1, Coffee: 1 });

test('a vote is optimistic and is sent once', async ({ page, backend }) => {
  await openFeed(page, backend, poll());
  const answer = backend.hold('submitPollV2');
  await button(page, 'Coffee').dblclick();
  await expect(button(page, 'Coffee, 66.7%, your choice')).toBeDisabled();
  await expect(card(page, 'Tea or coffee?')).toContainText('3 votes');
  answer();
  await expect(button(page, 'Tea, 33.3%')).toBeDisabled();
  await expect.poll(() => backend.state.posts[0]?.votes).toEqual({ [by.reader]: 2 });
  expect(backend.callsOf('submitPollV2').map(({ body }) => body)).toMatchObject([
    { user_action: 'SUBMIT_ANSWER', selected_option_id: 2, activity_id: 'a1', space_id: 'space-markets' },
  ]);
  expect(await namesOf(page)).toEqual(['Home']);
});

test('a rejected vote rolls back, but a like made meanwhile stays', async ({ page, backend }) => {
  await openFeed(page, backend, poll());
  let refuse = () => {};
  const until = new Promise<void>((done) => (refuse = done));
  backend.next('submitPollV2', { status: 400, body: { message: 'Voting is closed' }, until });
  await button(page, 'Coffee').click();
  await button(page, 'Like').click();
  refuse();
  await expect(page.getByText('Voting is closed')).toBeVisible();
  await expect(card(page, 'Tea or coffee?')).toContainText('TeaCoffee2 votes');
  await expect(button(page, 'Unlike, 1')).toBeVisible();
  await button(page, 'Tea').click();
  await expect(button(page, 'Tea, 66.7%, your choice')).toBeVisible();
});

test('a vote and a like survive a page that was requested before them', async ({ page, backend }) => {
  await openFeed(page, backend, poll());
  await expect(button(page, 'Coffee')).toBeVisible();
  await feedIsCached(page);
  backend.state.posts.push(post({ caption: 'Not in the cache' }));
  const answer = backend.hold('fetchFeedPageDataV2', { isDone: true });
  await page.reload();
  await expect.poll(() => backend.callsOf('fetchFeedPageDataV2')).toHaveLength(2);
  await button(page, 'Coffee').click();
  await button(page, 'Like').click();
  await expect.poll(() => backend.callsOf('reactionOnActivityV2')).toHaveLength(1);
  answer();
  await expect(card(page, 'Not in the cache')).toBeVisible();
  await expect(button(page, 'Coffee, 66.7%, your choice')).toBeVisible();
  await expect(button(page, 'Unlike, 1')).toBeVisible();
});

test('of a long text, only what shows is searched for links', async ({ page, backend }) => {
  await openFeed(page, backend, { caption: 'https://example.org/a '.repeat(1000) });
  const links = card(page, 'example.org').getByRole('link');
  await expect(links.first()).toBeVisible();
  expect(await links.count()).toBeLessThan(200);
  await button(page, 'Read more').click();
  await expect(links).toHaveCount(1000);
});

test('a long text opens downwards, also if it starts above the screen', async ({ page, backend }) => {
  const short = Array.from({ length: 10 }, (_, n) => ({ caption: `Short ${n + 1}.` }));
  await openFeed(page, backend, { caption: `Long.${'\nAnd more'.repeat(20)}` }, ...short);
  const topOf = async (place: Locator) => (await place.boundingBox())!.y;
  await wheel(page, (await topOf(button(page, 'Read more'))) - 200);
  const long = card(page, 'Long.');
  const before = await topOf(long);
  expect(before).toBeLessThan(0);
  await button(page, 'Read more').click();
  await expect(card(page, 'Short 3.')).not.toBeInViewport();
  expect(await topOf(long)).toBeCloseTo(before);
});

test('a quiz answered in bookmarks is answered in the feed, and read-only in a reshare', async ({ page, backend }) => {
  const quiz = { ...ballot('Which is a bond?', { Gold: 1, Gilt: 2 }, 2), bookmarkedBy: [by.reader] };
  await openFeed(page, backend, { shares: 'a2', caption: 'Try this' }, quiz);
  await expect(button(card(page, 'Try this'), 'Gold')).toBeDisabled();
  await open(page, 'BookmarkLists');
  await expect(button(page, 'Gold')).toHaveCount(1);
  await button(page, 'Gold').click();
  await expect(button(page, 'Gold, 50%, wrong, your choice')).toBeDisabled();
  await button(page, 'Back').click();
  await expect(card(page, 'Try this')).toContainText('4 have answered');
  await expect(button(page, 'Gilt, 50%, right')).toHaveCount(2);
  expect(backend.callsOf('submitQnAV2')).toHaveLength(1);
});

test.describe('the header', () => {
  test.use({ timezoneId: 'UTC' });
  const edited = () => ({
    ...poll(),
    user_id: by.asha,
    tags: [TAGS.news, TAGS.jobs],
    updated_at: '2024-03-05T21:07:00Z',
  });

  test('shows the kind, first tag and last edit time; its picture opens the profile', async ({ page, backend }) => {
    await openFeed(page, backend, edited());
    await expect(card(page, 'Tea or coffee?')).toContainText(/^PollNews.*Asha Rao.*Mar 5, 09:07 pm.*Tea or coffee/);
    await expect(card(page, 'Tea or coffee?')).not.toContainText('Jobs');
    await button(page, 'Profile of Asha Rao').click();
    expect((await screensOf(page)).at(-1)).toEqual({ name: 'Profile', params: { userID: by.asha } });
  });

  test('shows the company instead of the time if the community asks for one', async ({ page, backend }) => {
    backend.state.showsCompanies = true;
    backend.state.members.find(({ id }) => id === by.asha)!.badges = { company: 'Rao & Daughters' };
    await openFeed(page, backend, edited());
    await expect(card(page, 'Tea or coffee?')).toContainText(/Asha RaoRao & Daughters[^:]*Tea or coffee/);
  });
});

test('one video or sound plays at a time', async ({ page, backend }) => {
  await openFeed(
    page,
    backend,
    { ...video('a'), caption: 'First talk' },
    { ...video('b'), caption: 'Second talk' },
    sound(),
  );
  const [first, second] = [card(page, 'First talk'), card(page, 'Second talk')];
  await button(first, 'Play video').click();
  await playsPast(first.locator('video'), 0);
  await button(second, 'Play video').click();
  await expect(button(first, 'Play video')).toBeAttached();
  await playsPast(second.locator('video'), 0);

  await button(page, 'Play sound').click();
  await expect(button(page, 'Pause sound')).toBeVisible();
  await expect(second.locator('video')).toHaveJSProperty('paused', true);
  await pressInPlayer(second, 'Play');
  await expect(button(page, 'Play sound')).toBeAttached();
});

/** Retries, because the controls auto-hide. */
const pressInPlayer = (within: Page | Locator, name: string) =>
  expect(async () => {
    if (await button(within, 'Show controls').count())
      await button(within, 'Show controls').click({ position: { x: 150, y: 20 } });
    await button(within, name).click({ timeout: 1000 });
  }).toPass();

test("full screen resumes at the card's position, and vice versa", async ({ page, backend }) => {
  await openFeed(page, backend, { ...video('a'), caption: 'A talk' }, sound());
  const player = page.locator('video:visible');
  await button(card(page, 'A talk'), 'Play video').click();
  await playsPast(player, 0);
  await pressInPlayer(page, 'Pause');
  // The player polls the position four times a second.
  await player.evaluate((element: HTMLVideoElement) => {
    element.currentTime = 42;
    return new Promise((done) => setTimeout(done, 600));
  });
  await pressInPlayer(page, 'Full screen');

  await expect
    .poll(async () => (await screensOf(page)).at(-1))
    .toMatchObject({ name: 'VideoPostFS', params: { currentTime: 42 } });
  await playsPast(player, 43);
  await pressInPlayer(page, 'Back');
  await expect.poll(() => namesOf(page)).toEqual(['Home']);

  await expect(player).toHaveJSProperty('paused', true);
  await pressInPlayer(page, 'Play');
  expect(await secondsOf(player)).toBeGreaterThan(43);
  await button(page, 'Play sound').click();
  await expect(player).toHaveJSProperty('paused', true);
});

test('a missing sound or video shows an error', async ({ page, backend }) => {
  const missing = (attachment_type: string, file: string) => ({
    attachment_type,
    media: [{ url: `/media/late/${file}`, metadata: { aspect_ratio: 2 } }],
    caption: file,
  });
  await openFeed(page, backend, missing('audio', 'sound.mp3'), missing('video', 'video.mp4'));
  await button(page, 'Play sound').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(button(page, 'Play sound')).toBeVisible();
  await button(card(page, 'video.mp4'), 'Play video').click();
  await expect(page.getByText('Video unavailable')).toBeVisible();
  expect(await page.evaluate(() => Object.keys(localStorage).filter((key) => key.includes('.mp4')))).toEqual([]);
});

test('a sound keeps playing twenty posts further down, and stops on leaving the screen', async ({ page, backend }) => {
  // Loop the sound so that it can't end, however slowly the test scrolls.
  await page.addInitScript(
    'Audio = class extends Audio { constructor(url) { super(url); this.loop = true; window.sound = this; } }',
  );
  await openFeed(page, backend, { ...sound(), caption: 'Listen' }, ...fillers(24));
  await button(page, 'Play sound').click();
  await expect(button(page, 'Pause sound')).toBeVisible();
  await scrollTo(page, card(page, 'Filler 21.'));
  expect(await page.evaluate('sound.paused')).toBe(false);
  await scrollTo(page, card(page, 'Listen'), -600);
  await expect(button(page, 'Pause sound')).toBeAttached();
  await open(page, 'NotificationCenter');
  await expect.poll(() => page.evaluate('sound.paused')).toBe(true);
});

test('a video keeps playing off screen, and stops when its post is removed', async ({ page, backend }) => {
  await openFeed(page, backend, { ...video('a'), caption: 'My talk', user_id: by.reader }, ...fillers(10));
  const talk = card(page, 'My talk');
  await button(talk, 'Play video').click();
  await playsPast(talk.locator('video'), 0);
  await scrollTo(page, card(page, 'Filler 10.'));
  await expect(talk.locator('video')).toHaveJSProperty('paused', false);

  await scrollTo(page, button(talk, 'Post menu'), -600);
  let refuse = () => {};
  backend.next('deleteActivityV2', { status: 500, until: new Promise((done) => (refuse = done)) });
  await button(talk, 'Post menu').click();
  await button(page, 'Delete Post').click();
  await button(page, 'Delete').click();
  await expect(page.locator('video')).toHaveCount(0);
  refuse();
  await expect(button(talk, 'Play video')).toBeAttached();
});

test('expanded text and slide position belong to the post, not the recycled row', async ({ page, backend }) => {
  const long = (name: string) => ({ ...pictures(3, 4, 5), caption: `${name}${'\nAnd more'.repeat(12)}` });
  await openFeed(page, backend, long('Mine.'), ...Array.from({ length: 12 }, (_, n) => long(`Other ${n + 1}.`)));
  const mine = card(page, 'Mine.');
  await button(mine, 'Read more').click();
  await button(mine, 'Picture 3 of 3').scrollIntoViewIfNeeded();
  await expect(mine.getByRole('img', { name: '3 of 3' })).toBeAttached();

  await scrollTo(page, card(page, 'Other 12.'));
  await expect(mine).toHaveCount(0);
  await expect(page.getByRole('img', { name: '3 of 3' })).toHaveCount(0);
  await expect(button(page, 'Read more')).toHaveCount(await card(page, 'And more').count());

  await scrollTo(page, button(mine, 'Picture 3 of 3'), -300);
  await expect(button(mine, 'Read more')).toHaveCount(0);
});

test('pictures open in the viewer, which handles wheel and keys; a premium one opens its post', async ({
  page,
  backend,
}) => {
  await openFeed(page, backend, pictures(3, 4), { ...pictures(5), tags: [TAGS.premium] });
  await button(page, 'Picture 1 of 2').click();
  const viewer = page.getByRole('dialog', { name: 'Pictures' });
  await expect(viewer).toContainText('1 / 2');
  await page.keyboard.press('ArrowRight');
  await expect(viewer).toContainText('2 / 2');
  await page.mouse.wheel(0, -600);
  await expect
    .poll(async () => (await viewer.locator('img[src*="picture-4"]').boundingBox())?.width)
    .toBeGreaterThan(500);
  await page.keyboard.press('Escape');
  await expect(viewer).toHaveCount(0);

  await button(page, 'Picture').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'CommentsScreen']);
});

test('documents and locked messages open only their own targets', async ({ page, backend }) => {
  const documents = { attachment_type: 'document', media: [{ url: 'tel:5550000001' }, { url: '/media/picture.jpg' }] };
  const locked = (c_url_identifier: string, is_expired: boolean): Partial<StoredPost> => ({
    activity_type: 'LOCKED_MESSAGE',
    caption: c_url_identifier,
    is_expired,
    media: [{ price: 450000, c_url_prefix: 'community.example/lm/', c_url_identifier }],
  });
  await openFeed(page, backend, documents, locked('old-notes', true), locked('new-notes', false));
  const opened = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'Download tel:' }).click();
  await page.getByRole('link', { name: 'Download picture.jpg' }).click();
  await expect(await opened).toHaveURL(/picture\.jpg$/);

  await expect(button(card(page, 'old-notes'), /Message is Locked/)).toBeDisabled();
  await button(page, /Unlock @ ₹4,50,000/).click();
  expect((await screensOf(page)).at(-1)).toMatchObject({
    name: 'SingleLockedMessage',
    params: { refCode: 'new-notes' },
  });
});
