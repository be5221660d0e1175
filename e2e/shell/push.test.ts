import type { Page } from '@playwright/test';

import { enter, expect, members, namesOf, open, screensOf, test } from '../app';

test.use({ showsDeveloperButton: true });

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).click();

async function openPushes(page: Page) {
  await press(page, 'Developer');
  await page.getByRole('tab', { name: 'Pushes' }).click();
}

async function send(page: Page, ...examples: string[]) {
  for (const example of examples) {
    await press(page, example);
    await press(page, 'Send');
  }
}

test.beforeEach(({ page }) => enter(page, members.reader));

test('notification presses are debounced: the last one opens a second later', async ({ page }) => {
  await openPushes(page);
  await send(page, 'New member', 'Group message', 'Channel message', 'Group message');
  await expect(page.getByText('3 messages from 2 chats')).toBeVisible();

  const pressedAt = Date.now();
  const notifications = page.getByRole('button', { name: /^Investors lounge|Kabir joined/ });
  await notifications.evaluateAll((all: HTMLElement[]) => all.forEach((notification) => notification.click()));
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'NetworkLogs', 'CommMembers']);
  expect(Date.now() - pressedAt).toBeGreaterThan(1000);
  await page.waitForTimeout(1200);
  expect(await namesOf(page)).toHaveLength(3);
});

test('a post replaces the open one', async ({ page }) => {
  await openPushes(page);
  await send(page, 'Post');
  await open(page, 'CommentsScreen', { notifSpaceId: 'other' });
  await expect.poll(() => namesOf(page)).toContain('CommentsScreen');
  // The notifications page is covered, so dispatch the click directly.
  await page.getByText('Meera commented on your post').last().dispatchEvent('click');
  await expect.poll(() => screensOf(page)).toMatchObject([{}, {}, { params: { currentItem: { activity_id: 'a2' } } }]);
});

test('iOS shows each message separately, and pressing it opens its chat', async ({ page }) => {
  await press(page, 'Developer');
  await page.getByRole('tab', { name: 'Device' }).click();
  await page.getByRole('switch', { name: 'iPhone' }).click();
  await openPushes(page);
  await send(page, 'Direct message', 'Direct message');
  const messages = page.getByRole('button', { name: /^Leela Kapadia/ });
  await expect(messages).toHaveCount(2);
  await messages.first().click();
  await expect.poll(() => namesOf(page)).toContain('DirectChat');
});

test('the request log hides credentials', async ({ page, backend }) => {
  await press(page, 'Developer');
  await press(page, /verifyotp/);
  await expect(page.getByText('"otp": "•••"')).toBeVisible();
  await press(page, /fetchusersettings/);
  await expect(page.getByText('"Authorization": "•••"').first()).toBeVisible();
  const { authorization } = backend.callsOf('fetchUserSettings')[0]!.headers;
  expect(await page.locator('body').innerText()).not.toContain(authorization);
});
