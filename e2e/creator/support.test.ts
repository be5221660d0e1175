import type { Page } from '@playwright/test';

import { button, chatRow, enter, expect, members, namesOf, open, tab, test } from '../app';
import { loseConnection } from '../helpers/checkout';
import { bubble, write } from '../helpers/conversation';

/** Keeps what the app opens next, and where, in place of opening it. */
async function holdOpening(page: Page) {
  await page.evaluate(() => {
    window.open = (address, target) => Object.assign(window, { opened: `${target} ${address}` });
  });
  return () => page.evaluate('window.opened');
}

const label = 'Allow Notification for User Queries?';

test("a creator mutes members' questions, and sees an error when that fails", async ({ page, backend }) => {
  await enter(page, members.creator);

  backend.next('getSupportSettings', { status: 500 });
  await open(page, 'SupportSettings');
  backend.next('getSupportSettings', { edit: (reply) => (reply.data.supportSettings = {}) });
  await page.getByRole('button', { name: 'Try again' }).click();
  const allows = page.getByRole('switch', { name: label });
  await expect(allows).toBeChecked();

  const refuse = backend.hold('toggleSupportNotification', { status: 500 });
  await allows.click();
  await expect(allows).not.toBeChecked();
  refuse();
  await expect(page.getByText("That couldn't be saved.")).toBeVisible();
  await expect(allows).toBeChecked();

  await loseConnection(page, 'mute_unmute_all_support_group');
  await allows.click();
  await expect(page.getByText(/^No connection/)).toBeVisible();

  await page.getByText(label).click();
  await expect(page.getByText('Successfully updated')).toBeVisible();
  await expect(allows).not.toBeChecked();
  expect(backend.callsOf('toggleSupportNotification').map(({ body }) => body)).toEqual([
    { do_mute: true },
    { do_mute: true },
  ]);
  expect(backend.state.support.isMuted).toBe(true);
});

test('a question to support reaches the moderator, and the answer is where the member looks', async ({
  page,
  browser,
  backend,
}) => {
  test.slow();
  const other = await browser.newPage();
  await Promise.all([enter(page, members.paying), enter(other, members.moderator)]);
  await tab(page, 'Profile').click();
  await button(page, 'Chat Support').click();
  await expect(page.getByRole('button', { name: backend.state.community.name })).toBeVisible();
  await write(page, 'Where is my invoice?');

  await tab(other, 'Chats').click();
  await other.getByRole('radio', { name: 'Support', exact: true }).click();
  await chatRow(other, 'Leela Kapadia').click();
  await expect(bubble(other, 'Where is my invoice?')).toBeVisible();
  await write(other, 'In your inbox');
  await expect(bubble(page, 'In your inbox')).toBeVisible();

  await button(page, 'Back').click();
  await tab(page, 'Chats').click();
  await page.getByRole('radio', { name: 'Support', exact: true }).click();
  await expect(chatRow(page, backend.state.community.name)).toContainText('In your inbox');
  await other.close();
});

test('a creator who asks for help writes to the brand, not to himself', async ({ page }) => {
  await enter(page, members.creator);
  await open(page, 'AddWhatsAppGroup', { type: 'telegram_group' });
  const opened = await holdOpening(page);
  await button(page, /What is a paid telegram group/).click();
  await expect.poll(opened).toContain('_self mailto:support@community.example');
  expect(await namesOf(page)).toEqual(['Home', 'AddWhatsAppGroup']);
});

test('who may not write to the creator can have the account deleted, too', async ({ page }) => {
  await enter(page, members.moderator);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(button(page, 'Chat Support')).toHaveCount(0);
  for (const screen of [undefined, 'AccountSettings'] as const) {
    if (screen) await open(page, screen);
    const opened = await holdOpening(page);
    await button(page, 'Delete Account').last().click();
    await button(page, 'Contact support').click();
    await expect.poll(opened).toContain('_self mailto:support@community.example?subject=Please%20delete');
    await page.evaluate('window.opened = undefined');
  }
});
