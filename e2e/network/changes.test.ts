import type { Page } from '@playwright/test';

import { deleteChat } from '../../sample-backend/chat/changes';
import { findChat } from '../../sample-backend/chat/store';
import { button, chatRow, enter, expect, members, open, tab, test } from '../app';
import { bubble } from '../helpers/conversation';
import { save } from '../helpers/forms';

const GROUP = 'Rent or buy';

const joinButton = (page: Page) => chatRow(page, GROUP).getByText('Join', { exact: true });

test('joining, leaving and deleting a group show in the Network tab, which stays open below', async ({
  page,
  backend,
}) => {
  await enter(page, members.paying);
  await tab(page, 'Network').click();
  await expect(joinButton(page)).toBeVisible();
  await chatRow(page, GROUP).click();
  await button(page, 'JOIN').click();
  await button(page, 'OK').click();
  await button(page, 'Back').last().click();
  await expect(page.getByText('My groups')).toBeVisible();
  await expect(joinButton(page)).toBeHidden();

  await chatRow(page, GROUP).click();
  await button(page, 'Group details').first().click();
  await button(page, 'More').click();
  await page.getByRole('menuitem', { name: 'Leave Group' }).click();
  await button(page, 'Leave').click();
  await expect(button(page, 'Join the group')).toBeVisible();
  for (let screens = 2; screens > 0; screens--) await button(page, 'Back').last().click();
  await expect(joinButton(page)).toBeVisible();

  deleteChat(backend.state, findChat(backend.state, 'group-property')!);
  await expect(chatRow(page, GROUP)).toBeHidden();
});

test("a group's new name shows in the Network tab", async ({ page }) => {
  await enter(page, members.creator);
  await open(page, 'Network');
  await expect(chatRow(page, GROUP)).toBeVisible();
  await open(page, 'GroupChatSettings', { channelID: 'group-property', source: 'Groups' });
  await button(page, 'Edit group').click();
  await page.getByRole('textbox', { name: 'Channel name' }).fill('Rent, buy or wait');
  await save(page);
  await button(page, 'OK').click();
  for (let screens = 2; screens > 0; screens--) await button(page, 'Back').last().click();
  await expect(chatRow(page, 'Rent, buy or wait')).toBeVisible();
});

test('a wave from a profile counts among the new members', async ({ page }) => {
  await enter(page, members.paying);
  await tab(page, 'Network').click();
  await tab(page, 'People').click();
  const landed = page.getByTestId('landed:member-rohan');
  await expect(button(landed, /^Wave to/)).toBeEnabled();
  await button(landed, /^Rohan/).click();
  await button(page, 'Wave to Rohan Bhatt').last().click();
  await expect(bubble(page, '👋')).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(button(landed, /^Waved to/)).toBeDisabled();
});
