import type { Page } from '@playwright/test';

import { button, enter, expect, field, members, open, signIn, test } from '../app';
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

test('what was written is there after the app has ended, for its member alone', async ({ page, context, backend }) => {
  await enter(page, members.reader);
  backend.next('chat.sendMessage', { status: 503 });
  await visit(page, places.message);
  await write(page, 'From the train');
  await expect(bubble(page, 'From the train')).toContainText('Not sent');
  for (const [name, place] of Object.entries(places)) {
    await (await visit(page, place)).fill(`Half a ${name}`);
    // Written twice a second.
    await expect.poll(() => page.evaluate<string>("localStorage.getItem('app/keptTexts')")).toContain(`Half a ${name}`);
  }
  await page.close();

  const next = await context.newPage();
  await next.goto('/');
  await expect(next.getByRole('tab', { name: 'Profile' })).toBeVisible();
  for (const [name, place] of Object.entries(places))
    await expect(await visit(next, place)).toHaveValue(`Half a ${name}`);
  await visit(next, places.message);
  await expect(bubble(next, 'From the train')).toContainText('Not sent');
  expect(backend.callsOf('chat.sendMessage')).toHaveLength(1);

  await open(next, 'SignOutScreen');
  await button(next, 'SIGN OUT').click();
  await signIn(next, members.moderator);
  await expect(next.getByRole('tab', { name: 'Profile' })).toBeVisible();
  for (const place of Object.values(places)) await expect(await visit(next, place)).toHaveValue('');
  await visit(next, places.message);
  await expect(bubble(next, 'From the train')).toHaveCount(0);
});
