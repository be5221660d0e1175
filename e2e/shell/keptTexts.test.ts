import type { Page } from '@playwright/test';

import type { SampleBackend } from '../../sample-backend/server';
import { button, dialogOf, enter, expect, field, members, open, signIn, signOut, test } from '../app';
import { bubble, composer, write } from '../helpers/conversation';

const places = {
  message: { route: 'GroupChat', params: { channelID: 'group-free' }, fieldOf: composer },
  comment: {
    route: 'CommentsScreen',
    params: { currentItem: { activity_id: 'a2' }, fromReport: true },
    fieldOf: (page: Page) => field(page, 'Write a comment'),
  },
  post: { route: 'SharePost', params: {}, fieldOf: (page: Page) => field(page, 'Text of the post') },
};

const visit = async (page: Page, { route, params, fieldOf }: (typeof places)[keyof typeof places]) => {
  await open(page, route, params);
  await expect(fieldOf(page)).toBeVisible();
  return fieldOf(page);
};

/** Writes something in each place, and sends a message that fails. */
async function writeAll(page: Page, backend: SampleBackend) {
  backend.next('chat.sendMessage', { status: 503 });
  await visit(page, places.message);
  await write(page, 'From the train');
  await expect(bubble(page, 'From the train')).toContainText('Not sent');
  for (const [name, place] of Object.entries(places)) await (await visit(page, place)).fill(`Half a ${name}`);
}

async function expectAll(page: Page) {
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  for (const [name, place] of Object.entries(places))
    await expect(await visit(page, place)).toHaveValue(`Half a ${name}`);
  await visit(page, places.message);
  await expect(bubble(page, 'From the train')).toContainText('Not sent');
}

async function expectNothing(page: Page) {
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  expect(await storedTexts(page)).not.toContain('Half a');
  for (const place of Object.values(places)) await expect(await visit(page, place)).toHaveValue('');
  await visit(page, places.message);
  await expect(bubble(page, 'From the train')).toHaveCount(0);
}

const storedTexts = (page: Page) => page.evaluate<string>("localStorage.getItem('app/keptTexts') ?? ''");

test('what was written is there after the app has ended, for its member alone', async ({ page, context, backend }) => {
  await enter(page, members.reader);
  await writeAll(page, backend);
  // Written twice a second.
  await expect.poll(() => storedTexts(page)).toContain('Half a post');
  await page.close();

  const next = await context.newPage();
  await next.goto('/');
  await expectAll(next);
  expect(backend.callsOf('chat.sendMessage')).toHaveLength(1);

  await open(next, 'SignOutScreen');
  await button(next, 'SIGN OUT').click();
  await expect(dialogOf(next)).toContainText("You have messages that weren't sent.");
  await button(dialogOf(next), 'Cancel').click();
  await button(next, 'SIGN OUT').click();
  await button(dialogOf(next), 'Sign out').click();
  await signIn(next, members.moderator);
  await expectNothing(next);
});

test('a session that ends in the middle of writing costs its member nothing', async ({ page, backend }) => {
  const notice = page.getByText('Your session has ended.');
  await enter(page, members.reader);
  await writeAll(page, backend);
  backend.refuseTokens();
  await open(page, 'AccountSettings');
  await expect(notice).toBeVisible();
  await page.reload();
  await expect(notice).toBeVisible();
  await signIn(page, members.reader);
  await expectAll(page);

  backend.refuseTokens();
  await open(page, 'AccountSettings');
  await expect(notice).toBeVisible();
  await signIn(page, members.moderator);
  await expectNothing(page);
  await open(page, 'SignOutScreen');
  await button(page, 'SIGN OUT').click();
  await expect(page.getByPlaceholder('Enter number')).toBeVisible();
  await expect(notice).toHaveCount(0);
});

test('a sign-out asks about a post that failed after it was left', async ({ page, backend }) => {
  await enter(page, members.reader);
  await (await visit(page, places.post)).fill('From the train');
  const fail = backend.hold('createPostV2', { status: 500, body: { message: 'Not today.' } });
  await button(page, 'Post').click();
  await button(page, 'Back').click();
  await button(dialogOf(page), 'Leave').click();
  fail();
  await expect(page.getByText('Post: Not today.')).toBeVisible();
  await signOut(page);
  await expect(dialogOf(page)).toContainText('Something that you wrote may not be saved yet.');
});
