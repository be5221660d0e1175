import type { Page } from '@playwright/test';

import { findPost } from '../../sample-backend/posts/store';
import { bodiesOf, button, enter, expect, members, namesOf, open, test } from '../app';
import { choose, enterWith, fromTop, holding, openPost, REFUSED } from '../helpers/posts';

const [REBALANCE, FUND, LOAN] = ['Why I rebalance', 'emergency fund', 'student loan'];

const rows = (page: Page) => page.getByTestId('feed-row');
const row = (page: Page, text: string) => rows(page).filter({ hasText: text }).filter({ visible: true });

test('two bookmark taps are debounced into one request, and a like made meanwhile stays', async ({ page, backend }) => {
  await page.clock.install();
  await enterWith(page, backend, members.reader, 'a1');
  await page.clock.pauseAt(Date.now() + 600_000);
  await button(page, 'Bookmark').click();
  await page.clock.runFor(600);
  await button(page, 'Bookmark').click();
  await button(page, 'Like, 24').click();
  await page.clock.runFor(999);
  await expect(button(page, 'Bookmark')).toBeVisible();
  expect(backend.callsOf('bookmarkPostV2')).toEqual([]);

  await page.clock.resume();
  await expect(page.getByText('Bookmarked the post successfully!')).toBeVisible();
  await expect(button(page, 'Remove bookmark')).toBeVisible();
  await expect(button(page, 'Unlike, 25')).toBeVisible();
  expect(bodiesOf(backend, 'bookmarkPostV2')).toEqual([
    { community_id: backend.state.community.id, space_id: 'space-markets', activity_id: 'a1' },
  ]);
});

test('a rejected like rolls back; one made just before leaving reaches the feed and the backend', async ({
  page,
  backend,
}) => {
  await enterWith(page, backend, members.reader, 'a3');
  backend.next('reactionOnActivityV2', REFUSED);
  await button(page, 'Unlike, 13').click();
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(button(page, 'Unlike, 13')).toBeVisible();

  await button(page, 'Comment').click();
  await expect(page.getByPlaceholder('Write a comment')).toBeFocused();
  await button(page, 'Unlike, 13').click();
  await button(page, 'Back').click();
  await expect(button(page, 'Like, 12')).toBeVisible();
  await expect.poll(() => findPost(backend.state, 'a3').reactions).toEqual({});
  expect(bodiesOf(backend, 'reactionOnActivityV2')[1]).toMatchObject({
    reaction_type: 'heart',
    reaction_action_type: 'remove',
  });
});

test('a rejected reshare keeps its note, and a retry appears at the top of the feed', async ({ page, backend }) => {
  await enterWith(page, backend, members.reader, 'a3');
  await button(page, 'Share').click();
  const note = page.getByPlaceholder('Say something about this...');
  await expect(note).toBeFocused();
  await expect(button(page, 'Share Now')).toBeDisabled();
  await note.fill('Hi #tag_1, #café');
  backend.next('reSharePostV2', REFUSED);
  await button(page, 'Share Now').click();
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(note).toHaveValue('Hi #tag_1, #café');

  await button(page, 'Share Now').click();
  await expect(page.getByText('Post re-shared successfully')).toBeVisible();
  await expect.poll(() => fromTop(rows(page))).toEqual(holding('Hi #tag_1', LOAN));
  expect(bodiesOf(backend, 'reSharePostV2')[1]).toMatchObject({
    activity_id: 'a3',
    activity: { hashtags: ['#tag_1', '#caf'] },
  });
});

test('a link is copied or shared; a post without one leaves the clipboard unchanged', async ({
  page,
  context,
  backend,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await enterWith(page, backend, members.reader, 'a3', 'a4');
  const clipboard = () => page.evaluate(() => navigator.clipboard.readText());
  for (const way of ['Copy Link', 'Share Link']) {
    await page.evaluate(() => navigator.clipboard.writeText('mine'));
    await button(row(page, 'meet-up'), 'Share').click();
    await choose(page, way);
    await expect(page.getByText('Something went wrong')).toBeVisible();
    expect(await clipboard()).toBe('mine');

    await button(row(page, LOAN), 'Share').click();
    await choose(page, way);
    await expect(page.getByText('Link copied!')).toBeVisible();
    expect(await clipboard()).toBe('https://community.example/post/a3');
  }
});

test('a post leaves the feed optimistically, and is restored in place when rejected', async ({ page, backend }) => {
  await enterWith(page, backend, members.creator, 'a1', 'a2', 'a3');
  let refuse = () => {};
  backend.next('deleteActivityV2', { ...REFUSED, until: new Promise((done) => (refuse = done)) });
  await button(row(page, FUND), 'Post menu').click();
  await choose(page, 'Delete Post', 'Delete');
  await expect.poll(() => fromTop(rows(page))).toEqual(holding(REBALANCE, LOAN));
  refuse();
  await expect(page.getByText('Not today')).toBeVisible();
  await expect.poll(() => fromTop(rows(page))).toEqual(holding(REBALANCE, FUND, LOAN));
});

test('the comments screen keeps a post until the backend confirms; a late response closes no other screen', async ({
  page,
  backend,
}) => {
  await enterWith(page, backend, members.creator, 'a1', 'a2', 'a3');
  async function remove() {
    await expect(page.getByPlaceholder('Write a comment')).toBeVisible();
    await button(page, 'Post menu').click();
    await choose(page, 'Delete Post', 'Delete');
  }
  await openPost(page, 'a3');
  backend.next('deleteActivityV2', REFUSED);
  await remove();
  await expect(page.getByText('Not today')).toBeVisible();

  let agree = backend.hold('deleteActivityV2');
  await remove();
  expect(await namesOf(page)).toEqual(['Home', 'CommentsScreen']);
  agree();
  await expect(page.getByText('Post deleted successfully')).toBeVisible();
  expect(await namesOf(page)).toEqual(['Home']);
  await expect.poll(() => fromTop(rows(page))).toEqual(holding(REBALANCE, FUND));
  await button(page, 'OK').click();

  await openPost(page, 'a2');
  agree = backend.hold('deleteActivityV2');
  await remove();
  await open(page, 'NotificationCenter');
  agree();
  await expect(page.getByText('Post deleted successfully')).toBeVisible();
  expect(await namesOf(page)).toEqual(['Home', 'CommentsScreen', 'NotificationCenter']);
  await button(page, 'Back').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
  await openPost(page, 'a2');
  await expect(page.getByText('This Post is no longer available')).toBeVisible();
});

test('pinning, disabling comments and blocking update the menu, and roll back when rejected', async ({
  page,
  backend,
}) => {
  await enterWith(page, backend, members.creator, 'a3');
  const steps = [
    ['turnOffCommentsV2', 'Turn Off comments', 'Turn off', 'Comments turned off for this post'],
    ['turnOffCommentsV2', 'Turn On comments', 'Turn on', 'Comments turned on for this post'],
    ['pinPostOnFeedV2', 'Pin Post', undefined, 'Post pinned successfully'],
    ['unPinPostOnFeedV2', 'Unpin Post', undefined, 'Post unpinned'],
    ['blockUserV2', 'Block User', 'Block', 'Member blocked successfully'],
  ] as const;
  for (const [call, entry, answer, success] of steps) {
    backend.next(call, REFUSED);
    for (const message of ['Not today', success]) {
      await button(page, 'Post menu').first().click();
      await choose(page, entry, answer);
      await expect(page.getByText(message)).toBeVisible();
    }
  }
  await expect(row(page, LOAN)).toHaveCount(0);
  expect(backend.state.blocked).toContain('member-rohan');
});

test("another feed's post can't be pinned in the open one", async ({ page, backend }) => {
  backend.reset('plainFeed');
  findPost(backend.state, 'a3').spaces = ['space-crypto'];
  await enter(page, members.creator);
  await openPost(page, 'a3');
  await button(page, 'Post menu').last().click();
  await expect(button(page, 'Delete Post')).toBeVisible();
  await expect(button(page, 'Pin Post')).toHaveCount(0);
});

test('the back button closes a menu that is still opening', async ({ page, backend }) => {
  await enterWith(page, backend, members.reader, 'a2');
  await button(page, 'Post menu').click();
  await page.evaluate(async () => {
    while (!document.querySelector('[aria-hidden=true] [data-testid=feed-row]'))
      await new Promise(requestAnimationFrame);
    dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
  });
  await button(page, 'Post menu').click();
  await expect(button(page, 'Edit Post')).toBeInViewport();
});

test("a member reports someone else's post once, and edits their own", async ({ page, backend }) => {
  await enterWith(page, backend, members.reader, 'a2', 'a3');
  await button(row(page, LOAN), 'Post menu').click();
  await choose(page, 'Report Post', 'Report');
  await expect(page.getByText('Post Reported successfully')).toBeVisible();
  expect(bodiesOf(backend, 'reportPostV2')).toMatchObject([
    { reported_type: 'POST', reported_by_user_id: 'member-reader', activity_user_id: 'member-rohan' },
  ]);
  await button(row(page, LOAN), 'Post menu').click();
  await expect(page.getByText('This Post is already been reported')).toBeVisible();
  await page.keyboard.press('Escape');

  await button(row(page, FUND), 'Post menu').click();
  await choose(page, 'Edit Post');
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'CommunityInteraction']);
});

test('a premium post is refetched, and the feed gets its like but keeps the teaser', async ({ page, backend }) => {
  await enterWith(page, backend, members.reader, 'a20');
  findPost(backend.state, 'a20').caption = 'The whole story';
  await button(page, 'Comment').click();
  await expect(page.getByText('The whole story')).toBeVisible();
  await button(page, 'Like, 82').click();
  await button(page, 'Back').click();
  await expect(button(row(page, 'For members'), 'Unlike, 83')).toBeVisible();
});
