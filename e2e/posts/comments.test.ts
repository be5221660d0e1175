import type { Page } from '@playwright/test';

import { findComment } from '../../sample-backend/posts/comments';
import { by, comment, findPost } from '../../sample-backend/posts/store';
import { bodiesOf, button, enter, expect, members, namesOf, open, pullDown, test } from '../app';
import { renderedByKey } from '../helpers/measure';
import { leaveApp } from '../helpers/network';
import { choose, enterWith, fromTop, holding, openPost, REFUSED } from '../helpers/posts';

// Tall enough to show a whole thread.
test.use({ viewport: { width: 390, height: 1600 } });
test.slow();

const [BONDS, SETTLED, SIX, THREE, SLEEP] = [
  'index funds',
  'That settles it',
  'Six, and',
  'Three, if',
  'let you sleep',
];

const entries = (page: Page) => page.getByRole('article');
const entry = (page: Page, text: string) => entries(page).filter({ hasText: text });
const field = (page: Page) => page.getByRole('textbox', { name: 'Write a comment' });

async function write(page: Page, text: string, send = 'Post') {
  await field(page).fill(text);
  await button(page, send).click();
}

async function act(page: Page, text: string, row: string, answer?: string) {
  await button(entry(page, text), /menu$/).click();
  await choose(page, row, answer);
}

test('actions apply to the comment or reply they were chosen for', async ({ page, backend }) => {
  await enterWith(page, backend, members.creator, 'a1');
  await button(page, 'Comment, 18').click();
  await button(page, '7 Replies').click();
  await write(page, ' Mine ');
  await expect(button(entry(page, 'Mine').filter({ hasText: 'Ishaan' }), 'Add reply')).toBeVisible();
  expect(bodiesOf(backend, 'addCommentV2')).toMatchObject([
    { comment_text: ' Mine ', activity_id: 'a1', foreign_id: 'f1' },
  ]);

  await field(page).fill('A draft');
  await act(page, SETTLED, 'Delete comment', 'Delete');
  await expect(button(page, '6 Replies')).toBeVisible();
  await expect
    .poll(() => bodiesOf(backend, 'actionChildCommentV2'))
    .toMatchObject([{ comment_id: 'c1', sub_reaction_id: 'r1', reaction_action_type: 'remove', level: 1 }]);

  await act(page, 'pension account', 'Delete comment', 'Cancel');
  await act(page, BONDS, 'Delete comment', 'Delete');
  await expect(entry(page, BONDS)).toHaveCount(0);
  expect(bodiesOf(backend, 'removeCommentV2')).toMatchObject([{ reaction_id: 'c1' }]);
  expect(backend.callsOf('actionChildCommentV2')).toHaveLength(1);

  await act(page, 'April and October', 'Delete comment', 'Cancel');
  await button(page, 'Post').click();
  await expect(button(entry(page, 'A draft'), 'Add reply')).toBeVisible();
  await expect(entry(page, 'April and October')).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, 'Comment, 19')).toBeVisible();
});

for (const [member, name] of [
  ['moderator', 'Ishaan Dravenholt'],
  ['assistant', 'Tara Menon'],
] as const) {
  test(`a new comment by the ${member} shows immediately as ${name}'s`, async ({ page, backend }) => {
    await enterWith(page, backend, members[member], 'a3');
    await openPost(page, 'a3');
    backend.hold('addCommentV2');
    await write(page, 'Well done');
    await expect(entry(page, 'Well done')).toContainText(name);
    await expect(button(page, 'Add reply')).toHaveCount(0);
  });
}

test('a rejected comment, reply or edit returns to the input without overwriting newer text', async ({
  page,
  backend,
}) => {
  await enterWith(page, backend, members.assistant, 'a2');
  await openPost(page, 'a2');
  let refuse = () => {};
  backend.next('addCommentV2', { ...REFUSED, until: new Promise((done) => (refuse = done)) });
  await write(page, 'Nine');
  await expect.poll(() => fromTop(entries(page))).toEqual(holding(SIX, 'Nine', THREE, SLEEP));
  await expect(button(page, 'Comment, 4')).toBeVisible();
  await field(page).fill('Newer');
  refuse();
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(entry(page, 'Nine')).toHaveCount(0);
  await expect(button(page, 'Comment, 3')).toBeVisible();
  await expect(field(page)).toHaveValue('Newer');
  await field(page).clear();
  await expect(field(page)).toHaveValue('Nine');

  backend.next('actionChildCommentV2', REFUSED);
  await button(entry(page, THREE), 'Add reply').click();
  await write(page, 'Why three?');
  await expect(field(page)).toHaveValue('Why three?');
  await expect(page.getByText('Replying to:')).toBeVisible();
  await expect(button(page, '1 Reply')).toHaveCount(0);
  await button(page, 'Post').click();
  await expect(button(entry(page, 'Why three?'), 'Upvote')).toBeVisible();

  for (const [call, old, text] of [
    ['actionChildCommentV2', 'Why three?', 'Why so few?'],
    ['editCommentV2', SLEEP, 'Enough to sleep'],
  ] as const) {
    backend.next(call, REFUSED);
    await act(page, old, 'Edit');
    await write(page, text, 'Save');
    await expect(field(page)).toHaveValue(text);
    await expect(entry(page, old)).toBeVisible();
    await button(page, 'Save').click();
    await expect(entry(page, text)).toBeVisible();
  }
  await expect(field(page)).toHaveValue('');
});

test('the same comment a second time is back unless it has arrived, and a reply to a deleted one becomes a comment', async ({
  page,
  backend,
}) => {
  await enterWith(page, backend, members.reader, 'a2');
  findPost(backend.state, 'a2').comments.push({ ...comment(by.reader, ''), text: undefined as never });
  await openPost(page, 'a2');
  await write(page, '+1');
  await expect(button(entry(page, '+1'), 'Upvote')).toBeVisible();
  backend.next('addCommentV2', { status: 504 }, { status: 504, isDone: true }, { edit: (reply) => delete reply.data });
  await write(page, '+1');
  await expect(page.getByText(/^We don't know if this was sent/)).toBeVisible();
  await expect(field(page)).toHaveValue('+1');
  // Dictation on iPhones leaves a character that isn't sent.
  for (const [count, text] of [
    [2, '+1\uFFFC'],
    [3, '+1'],
  ] as const) {
    await write(page, text);
    await expect(button(entry(page, '+1'), 'Upvote')).toHaveCount(count);
    await expect(field(page)).toHaveValue('');
  }

  await button(entry(page, THREE), 'Add reply').click();
  const { comments } = findPost(backend.state, 'a2');
  comments.splice(
    comments.findIndex(({ text }) => text.includes(THREE)),
    1,
  );
  await write(page, 'Why three?');
  await expect(field(page)).toHaveValue('Why three?');
  await button(page, 'Cancel reply').click();
  await button(page, 'Post').click();
  await expect(button(entry(page, 'Why three?'), 'Add reply')).toBeVisible();
});

test('editing a comment sets the draft aside, and deleting one drops only its edit', async ({ page, backend }) => {
  await enterWith(page, backend, members.assistant, 'a2');
  await openPost(page, 'a2');
  await act(page, SLEEP, 'Edit');
  await expect(field(page)).toHaveValue(/let you sleep/);
  await button(page, 'Back').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);

  await openPost(page, 'a2');
  await button(entry(page, THREE), 'Add reply').click();
  await field(page).fill('Mine');
  await act(page, SLEEP, 'Edit');
  await expect(field(page)).toHaveValue(/let you sleep/);
  await act(page, SLEEP, 'Delete comment', 'Delete');
  await expect(field(page)).toHaveValue('Mine');
  await expect(page.getByText('Replying to:')).toBeVisible();
  await act(page, THREE, 'Delete comment', 'Delete');
  await expect(page.getByText('Replying to:')).toBeHidden();
  await expect(field(page)).toHaveValue('Mine');
});

test('leaving asks about a refused comment, and no more once it is posted', async ({ page, backend }) => {
  await enterWith(page, backend, members.reader, 'a2');
  await openPost(page, 'a2');
  backend.next('addCommentV2', REFUSED);
  await write(page, 'Nine');
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(field(page)).toHaveValue('Nine');
  await button(page, 'Back').click();
  await button(page, 'Cancel').click();
  await button(page, 'Post').click();
  await expect(button(entry(page, 'Nine'), 'Upvote')).toBeVisible();
  await button(page, 'Back').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test('deleting a post closes it without a question about a half-typed comment', async ({ page, backend }) => {
  await enterWith(page, backend, members.creator, 'a1');
  await openPost(page, 'a1');
  await field(page).fill('Half');
  await button(page, 'Post menu').last().click();
  await choose(page, 'Delete Post', 'Delete');
  await expect(page.getByText('Post deleted successfully')).toBeVisible();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test('a member who may not comment is offered neither to reply nor to edit', async ({ page, backend }) => {
  backend.state.rights = { can_comment_on_post: false };
  await enter(page, members.reader);
  findPost(backend.state, 'a2').comments.unshift(comment(by.reader, 'From better days'));
  await openPost(page, 'a2');
  await button(entry(page, 'From better days'), 'Comment menu').click();
  await expect(button(page, 'Delete comment')).toBeVisible();
  await expect(button(page, 'Edit')).toHaveCount(0);
  await expect(button(page, 'Add reply')).toHaveCount(0);
});

test('comments that were left open for two hours are read again, below open replies and a draft', async ({
  page,
  backend,
}) => {
  await enterWith(page, backend, members.reader, 'a1');
  await openPost(page, 'a1');
  await button(page, '7 Replies').click();
  await expect(entry(page, SETTLED)).toBeVisible();
  await field(page).fill('Meanwhile');
  const comeBack = await leaveApp(page);
  const { comments } = findPost(backend.state, 'a1');
  comments.unshift(comment(by.creator, 'One more'));
  // The first page and a further one.
  await expect.poll(() => bodiesOf(backend, 'fetchActivityCommentsV2')).toHaveLength(2);
  const answer = backend.hold('fetchActivityCommentsV2');
  await comeBack(120);
  await expect.poll(() => bodiesOf(backend, 'fetchActivityCommentsV2')).toHaveLength(3);
  await button(page, 'Post').click();
  await expect(button(entry(page, 'Meanwhile'), 'Like')).toBeVisible();
  answer();
  await expect(entry(page, 'One more')).toBeVisible();
  await expect(entry(page, 'Meanwhile')).toHaveCount(1);
  await expect(entry(page, SETTLED)).toBeVisible();
});

test('a key in a comment renders none of the others', async ({ page, backend }) => {
  await enterWith(page, backend, members.reader, 'a1');
  await openPost(page, 'a1');
  await expect(entry(page, BONDS)).toBeVisible();
  expect(await renderedByKey(field(page), '[role=article]')).toBe(0);
});

test('a comment that is newer than the feed is counted once its post is opened', async ({ page, backend }) => {
  await enterWith(page, backend, members.reader, 'a2');
  findPost(backend.state, 'a2').comments.unshift(comment(by.creator, 'One more'));
  await button(page, 'Comment, 3').click();
  await expect(entry(page, 'One more')).toBeVisible();
  await expect(button(page, 'Comment, 4')).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, 'Comment, 4')).toBeVisible();
});

test('a comment that fails after leaving is back in the input when the post is reopened', async ({ page, backend }) => {
  await enterWith(page, backend, members.reader, 'a1');
  await button(page, 'Comment, 18').click();
  const refuse = backend.hold('addCommentV2', REFUSED);
  await write(page, 'Worth keeping');
  await button(page, 'Back').click();
  await expect(field(page)).toHaveCount(0);
  refuse();
  await expect(page.getByText('Not today')).toBeVisible();
  await button(page, 'Comment, 18').click();
  await expect(field(page)).toHaveValue('Worth keeping');
});

test('comments are paged, and after replying "View more replies" loads the rest without duplicates', async ({
  page,
  backend,
}) => {
  await enterWith(page, backend, members.reader, 'a1');
  await openPost(page, 'a1');
  await button(entry(page, BONDS), 'Add reply').click();
  // Each comment has its own double-tap guard.
  await button(page, '1 Reply').click();
  await expect(entry(page, 'Saving this one')).toBeVisible();
  await write(page, ' Thanks, all ');
  await expect(button(entry(page, 'Thanks, all'), 'Like')).toBeVisible();
  await button(page, 'View more replies').click();
  await expect(entry(page, 'anything you pay')).toBeVisible();
  await expect(page.getByRole('article', { name: /^Reply/ })).toHaveCount(9);
  await expect(button(page, '8 Replies')).toBeVisible();
  await expect(button(page, 'View more replies')).toHaveCount(0);

  await page.mouse.move(200, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    await expect(entry(page, 'First!')).toBeVisible({ timeout: 500 });
  }).toPass();
  expect(bodiesOf(backend, 'fetchActivityCommentsV2')).toMatchObject([{ limit: 15, id_lt: '' }, { limit: 15 }]);
});

test('a new best answer moves to the top, and the former one can be chosen again', async ({ page, backend }) => {
  await enterWith(page, backend, members.reader, 'a2');
  await openPost(page, 'a2');
  await act(page, SLEEP, 'Mark as best answer');
  await expect(page.getByText('Comment marked as best answer')).toBeVisible();
  await expect.poll(() => fromTop(entries(page))).toEqual(holding(SLEEP, SIX, THREE));
  await expect(entry(page, 'Best answer')).toContainText(SLEEP);
  await act(page, SIX, 'Mark as best answer');
  await expect(entry(page, 'Best answer')).toContainText(SIX);
  await act(page, SIX, 'Remove as best answer');
  await expect(entry(page, 'Best answer')).toHaveCount(0);
});

test('a reply is reported and its author blocked by its own id', async ({ page, backend }) => {
  await enterWith(page, backend, members.creator, 'a1');
  await openPost(page, 'a1');
  await button(page, '7 Replies').click();
  await act(page, SETTLED, 'Report comment', 'Report');
  await expect(page.getByText('Comment reported successfully')).toBeVisible();
  await act(page, SETTLED, 'Block User', 'Block');
  await expect(page.getByText('Member blocked successfully')).toBeVisible();
  expect(bodiesOf(backend, 'reportPostV2')).toMatchObject([{ reaction_id: 'r1', reported_type: 'COMMENT' }]);
  expect(bodiesOf(backend, 'blockUserV2')).toMatchObject([
    { user_id: 'member-asha', to_delete: { comment_id: 'c1', reaction_id: 'r1', foreign_id: 'f1' } },
  ]);
  await pullDown(page);
  await expect(button(page, '6 Replies')).toBeVisible();
});

test('a reply that was reported already has no menu', async ({ page, backend }) => {
  await enterWith(page, backend, members.reader, 'a1');
  await openPost(page, 'a1');
  await button(page, '7 Replies').click();
  await act(page, SETTLED, 'Report comment', 'Report');
  await expect(page.getByText('Comment reported successfully')).toBeVisible();
  await pullDown(page);
  await expect(entry(page, SETTLED)).toHaveCount(0);
  await button(page, '7 Replies').click();
  await expect(entry(page, SETTLED)).toBeVisible();
  await expect(button(entry(page, SETTLED), 'Reply menu')).toHaveCount(0);
});

test('a comment like rolls back when rejected, and is sent immediately on leaving the screen', async ({
  page,
  backend,
}) => {
  await page.clock.install();
  await enterWith(page, backend, members.reader, 'a1');
  await openPost(page, 'a1');
  backend.next('actionChildCommentV2', REFUSED);
  await button(entry(page, BONDS), 'Like, 2 likes').click();
  await expect(page.getByText('Not today')).toBeVisible();

  await button(page, '7 Replies').click();
  await button(entry(page, SETTLED), 'Like, 1 like').click();
  await expect.poll(() => findComment(findPost(backend.state, 'a1'), 'r1').likedBy).toContain('member-reader');

  await page.clock.pauseAt(Date.now() + 600_000);
  await button(entry(page, BONDS), 'Like, 2 likes').click();
  await button(entry(page, SETTLED), 'Unlike, 2 likes').click();
  await button(page, 'Back').click();
  await page.clock.runFor(200);
  await expect
    .poll(() => bodiesOf(backend, 'actionChildCommentV2').slice(2))
    .toEqual(
      expect.arrayContaining([
        expect.objectContaining({ comment_id: 'c1', foreign_id: 'f1', reaction_action_type: 'add' }),
        expect.objectContaining({ comment_id: 'r1', level: 2, sub_reaction_id: 'like-r1-member-reader' }),
      ]),
    );
});

test('a post that fails to load offers a retry, which also loads its comments', async ({ page, backend }) => {
  backend.reset('noSpaces');
  await enter(page, members.reader);
  backend.next('getSingleActivity', REFUSED);
  await openPost(page, 'a2');
  await expect(page.getByText('Not today')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(entry(page, SIX)).toBeVisible();
  expect(bodiesOf(backend, 'getSingleActivity')[1]).toEqual({ activity_id: 'a2' });

  await field(page).fill('Unsent');
  await button(page, 'Back').click();
  await button(page, 'Cancel').click();
  await expect(field(page)).toHaveValue('Unsent');
  await button(page, 'Back').click();
  await button(page, 'Discard').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test('two stacked posts from different spaces each keep their thread, draft and space', async ({ page, backend }) => {
  await enterWith(page, backend, members.reader, 'a1', 'a2');
  await openPost(page, 'a1', { notifSpaceId: 'space-crypto' });
  await button(page, '7 Replies').click();
  await field(page).fill('For the first');
  await open(page, 'NotificationCenter');
  await openPost(page, 'a2', { notifSpaceId: 'space-learning' });
  await expect(entry(page, SIX)).toBeVisible();
  await expect(field(page)).toHaveValue('');
  await expect.poll(() => backend.state.pinnedSpaces).toEqual({ 'member-reader': 'space-learning' });
  await button(page, 'Back').click();
  await button(page, 'Back').click();

  await expect(entry(page, SETTLED)).toBeVisible();
  await expect(field(page)).toHaveValue('For the first');
  await expect.poll(() => backend.state.pinnedSpaces).toEqual({ 'member-reader': 'space-crypto' });
  const spacesOf = (name: string) => bodiesOf(backend, name).map((body) => (body as { space_id: string }).space_id);
  expect([...new Set(spacesOf('fetchActivityCommentsV2'))]).toEqual(['space-crypto', 'space-learning']);
  expect(spacesOf('updatePinnedSpace')).toEqual(['space-crypto', 'space-learning', 'space-crypto']);
  await button(page, 'Post').click();
  await button(page, 'Back').click();
  await expect(page.getByText('Crypto', { exact: true }).filter({ visible: true }).first()).toBeVisible();
});

test('a comment notifies the author of the post, and a blocked member keeps the refused text', async ({
  page,
  backend,
}) => {
  await enterWith(page, backend, members.reader, 'a26');
  await openPost(page, 'a26');
  await write(page, 'Are they <b>remote</b>?');
  await expect(button(entry(page, 'remote'), 'Add reply')).toBeVisible();
  expect(backend.state.notifications[0]).toMatchObject({ to: 'member-assistant', redirection_id: 'a26' });

  backend.state.blocked.push('member-reader');
  await write(page, 'Anyone?');
  await expect(page.getByText('You can no longer take part in this community.')).toBeVisible();
  await expect(field(page)).toHaveValue('Anyone?');
});
