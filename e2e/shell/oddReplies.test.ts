import type { Page } from '@playwright/test';

import { post } from '../../sample-backend/posts/store';
import type { SampleBackend } from '../../sample-backend/server';
import type { FeedPage } from '../../src/api/community/feed';
import { button, chatRow, enter, expect, members, open, test } from '../app';
import { enterAndCompose } from '../helpers/composing';
import { bubble, chatOf, creatorSays, fromMenu } from '../helpers/conversation';
import { feedIsCached } from '../helpers/measure';
import { fill, openChat } from '../helpers/messages';
import { enterWith, openPost } from '../helpers/posts';

const FEED = 'fetchFeedPageDataV2';
const NOTIFICATIONS = 'fetchNotificationsV2';
const FAILED = 'Request failed. Please try again!';
const MAYBE_SENT = "We don't know if this was sent.";
const BROKEN_ROW = "This item can't be shown.";
/** React throws when asked to render this as text. */
const NOT_TEXT = { en: 'text' } as never;

const text = (page: Page, words: string) => page.getByText(words).filter({ visible: true }).first();

const cached = (page: Page, name: string) =>
  page.evaluate((end) => Object.entries(localStorage).find(([key]) => key.endsWith(end))?.[1] as string, `/${name}`);

/** Sets every property with one of these names to null, at any depth. */
const nulls = (...keys: string[]) => ({
  edit: function edit(value: unknown) {
    if (!value || typeof value !== 'object') return;
    for (const key of keys) if (key in value) Object.assign(value, { [key]: null });
    Object.values(value).forEach(edit);
  },
});

/** Puts a null before the items of every list, at any depth. */
function addNullItems(value: unknown) {
  if (!value || typeof value !== 'object') return;
  Object.values(value).forEach(addNullItems);
  if (Array.isArray(value) && value.length) value.unshift(null);
}

function withPosts(backend: SampleBackend, ...posts: Parameters<typeof post>[0][]) {
  backend.reset('plainFeed');
  backend.state.posts = posts.map(post);
}

test('null fields leave each screen whole', async ({ page, backend }) => {
  const offering = backend.state.feed.offerings[0]!;
  const discussed = backend.state.posts.find(({ activity_id }) => activity_id === 'a1')!;
  withPosts(
    backend,
    { activity_type: 'POLL', attachment_type: 'POLL', media: [{ question: 'Which one?', options: [] }] },
    { caption: 'A document', attachment_type: 'document', media: [{ url: '/media/documents/a.pdf' }] },
  );
  backend.state.posts.push(discussed);
  backend.next(FEED, {
    edit({ data }) {
      data.feed_data.activities.splice(2, 0, null, { ...offering });
      nulls('options', 'url', 'title').edit(data);
    },
  });
  await page.setViewportSize({ width: 390, height: 1600 });
  await enter(page, members.reader);
  await expect(text(page, 'Which one?')).toBeVisible();
  await expect(text(page, 'A document')).toBeVisible();
  await expect(page.getByTestId('feed-row').filter({ hasText: `${offering.no_of_lessons}` })).not.toHaveCount(0);

  const paywall = { channelID: 'channel-paid', channelType: 'BroadcastChannelPaid' };
  const comments = { currentItem: { activity_id: 'a1' }, fromReport: true };
  for (const [endpoint, key, route, params, shown] of [
    ['fetchActivityCommentsV2', 'user_details', 'CommentsScreen', comments, 'index funds'],
    [NOTIFICATIONS, 'activity_attachment', 'NotificationCenter', undefined, 'liked your post'],
    ['fetchChannelDetailsFromID', 'creatorProfile', 'ChannelChat', paywall, 'Have a coupon code?'],
    ['getUserProfileDetails', 'data', 'Profile', { userID: 'member-asha' }, 'Try again'],
    ['offerings', 'data', 'ChatsOfferings', undefined, 'No Offerings added yet'],
  ] as const) {
    await test.step(key, async () => {
      backend.next(endpoint, nulls(key));
      await open(page, route, params);
      await expect(text(page, shown)).toBeVisible();
      expect(backend.callsOf(endpoint)).not.toEqual([]);
      await expect(page.getByText("can't be shown")).toHaveCount(0);
    });
  }
});

test('a null item in any list of any response costs only itself, in the cache too', async ({ page }) => {
  await page.route(/\/(api|cd|gateway)\//, async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    addNullItems(json);
    await route.fulfill({ response, json });
  });
  await enter(page, members.reader);
  const isWhole = async (shown: string) => {
    await expect(text(page, shown)).toBeVisible();
    await expect(page.getByText(/can't be shown|Restart|undefined/)).toHaveCount(0);
  };
  await isWhole('Upcoming');
  for (const [route, params, shown] of [
    ['AutomationGroupSingleDetailedPage', { refCode: 'swing' }, 'Subscription Plans'],
    ['Cohort', { refCode: 'retire-early' }, 'Best coupon for you'],
    ['CommMembers', undefined, 'Joined On'],
    ['CourseOfferings', undefined, 'Options from the ground up'],
    ['CoursePreview', { refCode: 'balance-sheet' }, 'You earned the Asset Spotter Badge'],
    ['GroupsFilters', { type: 'purchase' }, 'Tax desk'],
    ['LeaderBoard', undefined, 'Asha'],
    ['NotificationCenter', undefined, 'liked your post'],
    ['PackageDetails', { refCode: 'year' }, 'What you get'],
    ['PeopleSearch', undefined, 'Siddharth Bose'],
    ['Profile', { userID: 'member-moderator' }, 'Chartered accountant'],
  ] as const) {
    await test.step(route, async () => {
      await open(page, route, params);
      await isWhole(shown);
    });
  }

  await feedIsCached(page);
  const entries = await page.evaluate(() => ({ ...localStorage }));
  for (const [key, entry] of Object.entries(entries).filter(([name]) =>
    /\/(user|activities|\w+List|\w+banners)$/.test(name),
  )) {
    const value = JSON.parse(entry);
    addNullItems(value);
    entries[key] = JSON.stringify(value);
  }
  await page.unrouteAll({ behavior: 'wait' });
  await page.route(/\/api\//, () => {});
  await page.evaluate((changed) => Object.assign(localStorage, changed), entries);
  await page.goto('/');
  await isWhole('Upcoming');
});

test('a post or notification that throws costs one row, and a good response repairs the cache', async ({
  page,
  backend,
}) => {
  withPosts(backend, { caption: 'First' }, { caption: 'Second' });
  backend.next(FEED, { edit: ({ data }) => (data.feed_data.activities[0].tags = [{ label: NOT_TEXT }]) });
  backend.next(NOTIFICATIONS, { edit: ({ data }) => (data.notifications[0].user_details = { profile_pic_url: 1 }) });
  await enter(page, members.reader);
  await expect(text(page, BROKEN_ROW)).toBeVisible();
  await expect(text(page, 'Second')).toBeVisible();
  await feedIsCached(page);
  await open(page, 'NotificationCenter');
  await expect(text(page, 'answered your question')).toBeVisible();
  await expect(page.getByText(BROKEN_ROW)).toHaveCount(2);

  const answers = [backend.hold(FEED), backend.hold(NOTIFICATIONS)];
  await page.goto('/');
  await expect(text(page, BROKEN_ROW)).toBeVisible();
  answers[0]!();
  await expect(text(page, 'First')).toBeVisible();
  await expect.poll(() => cached(page, 'activities')).not.toContain('"en"');
  await open(page, 'NotificationCenter');
  await expect(text(page, BROKEN_ROW)).toBeVisible();
  answers[1]!();
  await expect(page.getByText(BROKEN_ROW)).toHaveCount(0);
});

test('a message that throws stays as a bubble that can be deleted', async ({ page, backend }) => {
  const poll = { type: 'poll', votingOptions: [null as never] };
  const [, bad] = fill(backend, 'group-free', { text: 'Before' }, { user_id: 'member-asha', attachments: [poll] });
  await openChat(page, 'group-free', members.creator);
  await expect(bubble(page, 'Before')).toBeVisible();
  await fromMenu(page, "This message can't be shown.", 'Delete message');
  await expect.poll(() => bad!.type).toBe('deleted');
  await expect(page.getByText("can't be shown")).toHaveCount(0);
});

test('a chat row that throws costs one row, until its next message', async ({ page, backend }) => {
  fill(backend, 'channel-public', { attachments: [{ type: 'file', title: NOT_TEXT }] });
  fill(backend, 'group-free', { text: NOT_TEXT });
  await enter(page, members.reader);
  await page.getByRole('tab', { name: 'Chats' }).click();
  await expect(chatRow(page, chatOf(backend, 'channel-public').data.name!)).toContainText('File');
  await expect(text(page, BROKEN_ROW)).toBeVisible();
  creatorSays(backend, 'group-free', 'Readable again');
  await expect(text(page, 'Readable again')).toBeVisible();
});

test('a pinned message that throws costs one row', async ({ page, backend }) => {
  const pinned_at = new Date().toISOString();
  fill(backend, 'group-free', { text: NOT_TEXT, pinned_at }, { text: 'Still listed', pinned_at });
  await enter(page, members.reader);
  await open(page, 'PinnedMessageLists', { channelID: 'group-free', channelType: 'Groups' });
  await expect(text(page, 'Still listed')).toBeVisible();
  await expect(text(page, BROKEN_ROW)).toBeVisible();
});

test('an HTML page is a failure, whatever its status', async ({ page, backend }) => {
  const html = [200, 502].map((status) => ({ status, body: '<html><h1>Gateway</h1></html>' }));
  backend.next('fetchUserSettings', {}, ...html);
  backend.next('updateAccountSettings', ...html);
  await enter(page, members.reader);
  await open(page, 'AccountSettings');
  for (const calls of [2, 3]) {
    await expect.poll(() => backend.callsOf('fetchUserSettings')).toHaveLength(calls);
    await expect(text(page, FAILED)).toBeVisible();
    await button(page, 'Try again').click();
  }
  for (const calls of [1, 2]) {
    await button(page, 'Save').click();
    await expect.poll(() => backend.callsOf('updateAccountSettings')).toHaveLength(calls);
    await expect(button(page, 'Save')).toBeVisible();
    await expect(text(page, FAILED)).toBeVisible();
    await expect(page.getByText(/Successfully|Gateway/)).toHaveCount(0);
  }
});

test('a response without its record shows an error with "Try again"', async ({ page, backend }) => {
  withPosts(backend, { caption: 'First' });
  backend.next('fetchUserSettings', nulls('user_id'));
  await enter(page, members.reader);
  await button(page, 'Try again').click();
  await expect(text(page, 'First')).toBeVisible();

  for (const [endpoint, route, shown] of [
    [NOTIFICATIONS, 'NotificationCenter', 'liked your post'],
    ['fetchUserSettings', 'UserBioSettings', 'Facebook Link'],
  ] as const) {
    backend.next(endpoint, { status: 200, body: { data: {} } });
    await open(page, route);
    await expect(text(page, FAILED)).toBeVisible();
    await button(page, 'Try again').click();
    await expect(text(page, shown)).toBeVisible();
  }
});

test('a new post counts only if the response names it', async ({ page, backend }) => {
  backend.next('createPostV2', { status: 200, body: { data: {} } });
  await enterAndCompose(page, 'Post');
  await page.getByRole('textbox').fill('Mine');
  await button(page, 'Post').click();
  await expect(text(page, MAYBE_SENT)).toBeVisible();
  await expect(page.getByRole('textbox')).toHaveValue('Mine');
});

test('a new comment counts only if the response names it', async ({ page, backend }) => {
  await enterWith(page, backend, members.reader, 'a1');
  backend.next('addCommentV2', { status: 200, body: { data: {} } });
  await openPost(page, 'a1');
  await expect(text(page, 'index funds')).toBeVisible();
  await page.getByRole('textbox').fill('Mine');
  await button(page, 'Post').click();
  await expect(text(page, MAYBE_SENT)).toBeVisible();
  await expect(page.getByRole('textbox')).toHaveValue('Mine');
});

test('a short list skips empty pages, but only a few', async ({ page, backend }) => {
  const pageOf = (count: number) => ({
    edit({ data }: { data: FeedPage }) {
      data.feed_data.activities.splice(count);
      data.feed_data.has_next = true;
      data.metadata.offset = 1;
    },
  });
  withPosts(backend, { caption: 'First' }, { caption: 'Second' });
  backend.next(FEED, pageOf(1), pageOf(0), pageOf(0), pageOf(1), ...Array.from({ length: 9 }, () => pageOf(0)));
  await enter(page, members.reader);
  await expect(text(page, 'Second')).toBeVisible();
  await expect.poll(() => backend.callsOf(FEED)).toHaveLength(8);
  await feedIsCached(page);
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  expect(backend.callsOf(FEED)).toHaveLength(8);
});

test('"Restart" on a crashed screen clears the cache', async ({ page, backend }) => {
  await enter(page, members.reader);
  await feedIsCached(page);
  backend.next('getUserProfileDetails', { edit: ({ data }) => (data.description = NOT_TEXT) });
  await open(page, 'Profile', { userID: 'member-asha' });
  await expect(button(page, 'Restart')).toBeVisible();
  backend.hold('fetchSessionsCheck');
  await Promise.all([page.waitForEvent('load'), button(page, 'Restart').click()]);
  expect(await cached(page, 'activities')).toBeUndefined();
});
