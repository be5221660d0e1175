import type { Page } from '@playwright/test';

import { manyPosts } from '../../sample-backend/posts/feedSeed';
import { by, post, TAGS } from '../../sample-backend/posts/store';
import type { SampleBackend } from '../../sample-backend/server';
import { button, enter, expect, members, namesOf, open, screensOf, test } from '../app';
import { comeBack } from '../helpers/checkout';
import { feedIsCached, untilFirstText, watchFirstText, watchFrames, wheel } from '../helpers/measure';
import { leaveApp } from '../helpers/network';
import { choose, openPost } from '../helpers/posts';

const PAGE = 'fetchFeedPageDataV2';
const refused = { status: 500, body: { message: 'Not now' } };

const text = (page: Page, words: string) => page.getByText(words, { exact: true });

/** "Post 1" and so on in the first space, and one post in the second. */
function withPosts(backend: SampleBackend, count: number, more = {}) {
  backend.reset('plainFeed');
  backend.state.posts = [
    ...Array.from({ length: count }, (_, index) =>
      post({ activity_id: `a${index + 1}`, caption: `Post ${index + 1}`, ...more }),
    ),
    post({ caption: 'Of learning', spaces: ['space-learning'] }),
  ];
}

async function scrollTo(page: Page, words: string, step = 600) {
  await expect(async () => {
    await wheel(page, step);
    await expect(text(page, words)).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [0] });
}

async function switchTo(page: Page, space: string) {
  await page.getByRole('button', { name: 'switch feed' }).click();
  await text(page, space).last().click();
}

const cachedFeed = (page: Page) =>
  page.evaluate(() => localStorage.getItem(Object.keys(localStorage).find((key) => key.endsWith('/activities')) ?? ''));

test('requests the next page with the cursor unchanged, and retries only on "Try again"', async ({ page, backend }) => {
  const { offerings } = backend.state.feed;
  withPosts(backend, 25);
  backend.state.feed.offerings = offerings;
  backend.next(PAGE, {}, refused);
  await enter(page, members.reader);
  await scrollTo(page, 'Not now');
  await scrollTo(page, 'Post 10', -400);
  await scrollTo(page, 'Not now');
  await expect(text(page, 'Post 20')).toBeVisible();
  await expect(text(page, 'All caught up!')).toHaveCount(0);
  expect(backend.callsOf(PAGE)).toHaveLength(2);

  await button(page, 'Try again').click();
  await scrollTo(page, 'All caught up!');
  const place = { community_id: backend.state.community.id, space_id: 'space-markets', feed_type: 'recent' };
  const further = {
    ...place,
    limit: 10,
    offset: 20,
    first_activity_id: 'a1',
    last_activity_id: 'a20',
    last_upsell_post_send: 16,
    upselling_post_so_far: 2,
    feed_left_after_last_upsell: 4,
  };
  expect(backend.callsOf(PAGE).map(({ body }) => body)).toEqual([{ ...place, limit: 20, offset: 0 }, further, further]);
});

test('no post is skipped after one was deleted', async ({ page, backend }) => {
  withPosts(backend, 25);
  await enter(page, members.creator);
  await button(page, 'Post menu').first().click();
  await choose(page, 'Delete Post', 'Delete');
  await expect(page.getByText('Post deleted successfully')).toBeVisible();
  await scrollTo(page, 'Post 20', 300);
  await scrollTo(page, 'Post 21', 100);
});

test('a failed first page shows an error, and a failed refresh keeps the posts', async ({ page, backend }) => {
  withPosts(backend, 2);
  backend.next(PAGE, refused, {}, refused, refused);
  await enter(page, members.reader);
  await expect(text(page, 'Not now')).toBeVisible();
  await expect(text(page, 'No Post')).toHaveCount(0);
  await button(page, 'Try again').click();
  await expect(text(page, 'Post 1')).toBeVisible();

  await page.getByRole('radio', { name: 'Recent' }).click();
  await expect(text(page, 'Not now')).toBeVisible();
  await expect(text(page, 'Post 1')).toBeVisible();

  // The previous space's posts must not show in the next one.
  await switchTo(page, 'Learning');
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(text(page, 'Post 1')).toHaveCount(0);
});

test('a blocked member sees a notice until a first page loads', async ({ page, backend }) => {
  withPosts(backend, 1);
  backend.state.blocked = [by.reader];
  await enter(page, members.reader);
  await expect(text(page, 'Oops!')).toBeVisible();
  await expect(page.getByText('You are not part of this feed. Please contact admin/creator')).toBeVisible();
  await expect(button(page, 'Contact Support')).toBeVisible();
  backend.state.blocked = [];
  await switchTo(page, 'Learning');
  await expect(text(page, 'Of learning')).toBeVisible();
});

test('a closed feed opens on the return after which the member is part of it', async ({ page, backend }) => {
  withPosts(backend, 1);
  backend.state.blocked = [by.reader];
  await enter(page, members.reader);
  await expect(text(page, 'Oops!')).toBeVisible();
  backend.state.blocked = [];
  await comeBack(page);
  await expect(text(page, 'Post 1')).toBeVisible();
});

test('a stale page for an earlier feed is neither rendered nor cached', async ({ page, backend }) => {
  withPosts(backend, 2);
  backend.state.posts[1]!.tags = [TAGS.jobs];
  await enter(page, members.reader);
  await expect(text(page, 'Post 1')).toBeVisible();

  const answerTop = backend.hold(PAGE);
  await page.getByRole('radio', { name: 'Top' }).click();
  await expect(text(page, 'Post 1')).toHaveCount(0);
  const answerTag = backend.hold('fetchFeedFilterDataV2');
  await button(page, 'Filter').click();
  await page.getByRole('radio', { name: 'Jobs' }).click();
  await expect.poll(() => backend.callsOf('fetchFeedFilterDataV2')).toHaveLength(1);
  await switchTo(page, 'Learning');
  await expect(text(page, 'There are no posts of Jobs tag')).toBeVisible();
  await button(page, 'Clear filter').click();
  await expect(text(page, 'Of learning')).toBeVisible();

  const late = Promise.all(['/get_feed/created', '/tag/feed'].map((path) => page.waitForResponse(`**${path}`)));
  answerTop();
  answerTag();
  await late;
  await expect.poll(() => cachedFeed(page)).toContain('Of learning');
  await expect(text(page, 'Of learning')).toBeVisible();
  await expect(page.getByText(/^Post \d/)).toHaveCount(0);
});

test('renders the cached feed before any request, then the fresh one', async ({ page, backend }) => {
  withPosts(backend, 3);
  await enter(page, members.reader);
  await feedIsCached(page);
  backend.state.posts.unshift(post({ caption: 'The latest' }));
  await watchFirstText(page, 'Post 1');
  await page.reload();
  const { requests } = await untilFirstText(page);
  expect(requests).toEqual([]);
  await expect(text(page, 'The latest')).toBeInViewport();
});

const spoiled: Record<string, [from: string, to: string]> = {
  'that is damaged': ['{', ''],
  'with a text among its posts': ['"activities":[', '"activities":["",'],
  'of another space': ['"space_id":"space-markets"', '"space_id":"space-crypto"'],
  'of another member': ['"user_id":"member-reader"', '"user_id":"member-asha"'],
};

test('ignores a cached feed that is corrupt or belongs to another member', async ({ page, backend }) => {
  withPosts(backend, 1);
  await enter(page, members.reader);
  await feedIsCached(page);
  const good = (await cachedFeed(page))!;
  for (const [name, [from, to]] of Object.entries(spoiled)) {
    await page.goto('/pages/next');
    await page.evaluate(
      (entry) =>
        localStorage.setItem(
          Object.keys(localStorage).find((key) => key.endsWith('/activities'))!,
          entry,
        ),
      good.replace(from, to),
    );
    backend.calls = [];
    const answer = backend.hold(PAGE);
    await page.goto('/');
    await expect.poll(() => backend.callsOf(PAGE)).toHaveLength(1);
    await expect(text(page, 'Post 1'), name).toHaveCount(0);
    answer();
    await expect(text(page, 'Post 1')).toBeVisible();
  }
});

test('renders few rows far down, and keeps the scroll position after opening a post', async ({ page, backend }) => {
  test.slow();
  backend.state.posts = manyPosts(70);
  backend.state.posts.push(post({ caption: 'The very first' }));
  await enter(page, members.reader);
  const seen = await watchFrames(page, 'feed-row');
  await scrollTo(page, 'All caught up!', 2500);
  expect((await seen()).mostRows).toBeLessThanOrEqual(40);

  const last = text(page, 'The very first').first();
  await last.click({ trial: true });
  const before = await last.boundingBox();
  await last.click();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'CommentsScreen']);
  await button(page, 'Back').click();
  await expect.poll(() => last.boundingBox()).toEqual(before);

  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect(text(page, 'Upcoming event/s')).toBeInViewport();
  await wheel(page, 400);
  await button(page, 'Scroll to the end').click();
  await expect(text(page, 'Upcoming event/s')).not.toBeInViewport();
  await expect(last).toBeInViewport();
});

test('animated icons rest while they are scrolled away or behind another tab', async ({ page }) => {
  const moving = () =>
    page.evaluate(
      () => document.getAnimations().filter(({ effect }) => effect?.getTiming().iterations === Infinity).length,
    );
  await enter(page, members.reader);
  await expect.poll(moving).toBeGreaterThan(0);
  await wheel(page, 500);
  await expect.poll(moving).toBe(0);
  await wheel(page, -500);
  await expect.poll(moving).toBeGreaterThan(0);
  await page.getByRole('tab', { name: 'Store' }).click();
  await expect.poll(moving).toBe(0);
  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect.poll(moving).toBeGreaterThan(0);
});

test('scrolling on the way to the top stops there', async ({ page, backend }) => {
  withPosts(backend, 30);
  await enter(page, members.reader);
  await scrollTo(page, 'Post 15');
  const stopped = page.evaluate(async () => {
    const list = [...document.querySelectorAll('*')].find(({ scrollTop }) => scrollTop > 1000)!;
    while (list.scrollTop > 800) await new Promise(requestAnimationFrame);
    list.dispatchEvent(new WheelEvent('wheel', { deltaY: 400, bubbles: true, cancelable: true }));
  });
  await page.getByRole('tab', { name: 'Feed' }).click();
  await stopped;
  await button(page, 'Scroll to the end').click();
  await expect(text(page, 'Post 1')).not.toBeInViewport();
});

test('the next feed opens at its top, also if the former one was scrolled until it came', async ({ page, backend }) => {
  withPosts(backend, 30);
  const ofLearning = Array.from({ length: 15 }, (_, index) =>
    post({ caption: `Lesson ${index + 1}`, spaces: ['space-learning'] }),
  );
  backend.state.posts.push(...ofLearning);
  await enter(page, members.reader);
  await expect(text(page, 'Post 1')).toBeVisible();
  const answer = backend.hold(PAGE);
  await switchTo(page, 'Learning');
  await scrollTo(page, 'Post 10');
  answer();
  await expect(text(page, 'Of learning')).toBeInViewport();
});

for (const [who, isSold] of [
  ['silent', true],
  ['reader', false],
  ['creator', false],
] as const) {
  test(`when a package sells the courses, a course opens the right page for the ${who}`, async ({
    page,
    backend,
    baseURL,
  }) => {
    const [course] = backend.state.feed.offerings;
    withPosts(backend, 8);
    backend.state.feed.offerings = [course!];
    backend.state.metadata = { package_url: `${baseURL}/pages/address` };
    await enter(page, members[who]);
    await scrollTo(page, 'Only at ₹4,999');
    const tab = isSold && page.waitForEvent('popup');
    await text(page, 'Only at ₹4,999').click();
    if (tab) await expect(await tab).toHaveURL(/pages\/address\?phone=/);
    const opened = tab ? { name: 'Home' } : { name: 'CoursePreview', params: { refCode: 'options' } };
    await expect.poll(async () => (await screensOf(page)).at(-1)).toMatchObject(opened);
  });
}

test('bookmarks page after a failed load, and a failed removal restores the row in place', async ({
  page,
  backend,
}) => {
  withPosts(backend, 12, { bookmarkedBy: [by.reader] });
  await enter(page, members.reader);
  backend.next('getBookmarkListV2', refused);
  await open(page, 'BookmarkLists');
  await expect(text(page, 'Not now')).toBeVisible();
  await expect(text(page, 'No Bookmarked Posts')).toHaveCount(0);
  await button(page, 'Try again').click();

  const row = (name: string) => page.getByTestId('bookmark-row').filter({ has: text(page, name) });
  async function remove(name: string) {
    await row(name).getByRole('button', { name: 'Remove bookmark' }).click();
    await button(page, 'Remove').click();
  }
  const place = await row('Post 2').boundingBox();
  backend.next('bookmarkRemoveV2', { status: 500 });
  await remove('Post 2');
  await expect(text(page, 'Something went wrong, please try again.')).toBeVisible();
  await expect.poll(() => row('Post 2').boundingBox()).toEqual(place);

  await remove('Post 1');
  await expect(text(page, 'Removed from the bookmarks list.')).toBeVisible();
  await expect(row('Post 1')).toHaveCount(0);
  await wheel(page, 2000);
  await expect(row('Post 11')).toBeAttached();
  expect(backend.callsOf('getBookmarkListV2').at(-1)?.body).toMatchObject({ limit: 10, last_activity_id: 'a10' });
});

test('the bookmarks name their feed, and lose what is removed in the opened post', async ({ page, backend }) => {
  withPosts(backend, 2, { bookmarkedBy: [by.reader] });
  await enter(page, members.reader);
  await open(page, 'BookmarkLists');
  await expect(page.getByText(/^Feed: /)).toBeVisible();
  await page.getByTestId('bookmark-row').getByText('Post 1').click();
  await button(page, 'Remove bookmark').last().click();
  await expect(text(page, 'Removed from the bookmarks list.')).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(page.getByTestId('bookmark-row')).toHaveText([/Post 2/]);
});

test("a tag's posts open at the top, with the link back to all posts visible", async ({ page, backend }) => {
  withPosts(backend, 12, { tags: [TAGS.jobs] });
  await enter(page, members.reader);
  await scrollTo(page, 'Post 9');
  await button(page, 'Filter').click();
  await page.getByRole('radio', { name: 'Jobs' }).click();
  await expect(text(page, 'Post 1')).toBeInViewport();
  await expect(button(page, 'Clear filter')).toBeInViewport();
  expect(backend.callsOf('fetchFeedFilterDataV2')[0]?.body).not.toHaveProperty('feed_type');
});

test('after an hour away the feed is fresh at its top, and keeps its place further down', async ({ page, backend }) => {
  withPosts(backend, 25);
  await enter(page, members.reader);
  await expect(text(page, 'Post 1')).toBeVisible();

  const comeBack = await leaveApp(page);
  backend.state.posts.unshift(post({ caption: 'At noon' }));
  await comeBack(60);
  await expect(text(page, 'At noon')).toBeInViewport();

  await scrollTo(page, 'Post 15');
  const place = await text(page, 'Post 15').boundingBox();
  const comeBackLater = await leaveApp(page);
  backend.state.posts.unshift(post({ caption: 'In the evening' }));
  backend.calls = [];
  await comeBackLater(120);
  await expect.poll(() => backend.callsOf('fetchFeedEventsUser')).toHaveLength(1);
  expect(await text(page, 'Post 15').boundingBox()).toEqual(place);
  expect(backend.callsOf(PAGE)).toEqual([]);
  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect(text(page, 'In the evening')).toBeInViewport();
});

test('a link to another post keeps the place in the feed', async ({ page, backend }) => {
  withPosts(backend, 25);
  await enter(page, members.reader);
  await scrollTo(page, 'Post 15');
  await text(page, 'Post 15').click({ trial: true });
  const place = await text(page, 'Post 15').boundingBox();
  backend.calls = [];
  await openPost(page, 'a3', { reloadFeedRequired: true });
  await expect(text(page, 'There are no comments yet.')).toBeVisible();
  backend.state.posts.unshift(post({ caption: 'The latest' }));
  await button(page, 'Back').click();
  await expect.poll(() => text(page, 'Post 15').boundingBox()).toEqual(place);
  expect(backend.callsOf(PAGE)).toEqual([]);
  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect(text(page, 'The latest')).toBeInViewport();
});

test('a fresh page waits while one reads further down in the cached one', async ({ page, backend }) => {
  withPosts(backend, 35);
  await enter(page, members.reader);
  await feedIsCached(page);
  backend.state.posts.unshift(...['One', 'Two', 'Three'].map((caption) => post({ activity_id: caption, caption })));
  const answer = backend.hold(PAGE);
  await page.reload();
  await scrollTo(page, 'Post 19');
  const arrived = page.waitForResponse('**/get_feed/created');
  answer();
  await arrived;
  await expect(text(page, 'Post 19')).toBeInViewport();
  await scrollTo(page, 'Post 35');
  await expect(text(page, 'One')).toHaveCount(0);
  await expect(text(page, 'All caught up!')).toHaveCount(0);
  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect(text(page, 'One')).toBeInViewport();
});

test('a service taken from sale leaves the feed', async ({ page, backend }) => {
  const card = backend.state.feed.offerings.find(({ type }) => type === '1v1')!;
  withPosts(backend, 8);
  backend.state.feed.offerings = [card];
  // Tall enough to show the card at the top of the feed.
  await page.setViewportSize({ width: 390, height: 3000 });
  await enter(page, members.creator);
  await expect(text(page, card.title!)).toBeVisible();

  await open(page, 'SingleDetailedService', { id: '1v1-review' });
  backend.state.feed.offerings = [];
  await page.getByRole('switch').click();
  await button(page, 'Yes').click();
  await expect(page.getByRole('switch')).not.toBeChecked();
  await button(page, 'Back').click();
  await expect(text(page, 'Post 8')).toBeVisible();
  await expect(text(page, card.title!)).toHaveCount(0);
});
