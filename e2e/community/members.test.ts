import type { Page } from '@playwright/test';

import { cast } from '../../sample-backend/account/cast';
import { bodiesOf, button, dialogOf, enter, expect, members, open, test } from '../app';
import { lastBody } from '../helpers/forms';
import { choose, REFUSED } from '../helpers/posts';

const row = (page: Page, name: string) => page.getByTestId('member-row').filter({ hasText: name });

test('the owner sorts and searches the members, and acts on a search result', async ({ page, backend }) => {
  await enter(page, members.creator);
  await page.getByRole('tab', { name: 'Profile' }).click();
  backend.next('getCommunityMembers', REFUSED);
  await button(page, 'Member List').click();
  await button(page, 'Try again').click();
  await expect(row(page, 'Tax helper')).toBeVisible();

  const late = backend.hold('getCommunityMembers');
  await button(page, 'Latest').click();
  await expect.poll(() => lastBody(backend, 'getCommunityMembers')).toMatchObject({ sort_order: 1 });
  await button(page, 'Oldest').click();
  await expect(row(page, 'Tax helper')).toBeVisible();
  const response = page.waitForResponse(/moderator_user/);
  late();
  await (await response).finished();
  await expect(row(page, 'Ishaan')).toHaveCount(0);

  await page.getByPlaceholder('Search members').fill('5000000');
  await expect(row(page, 'Tax helper')).toBeVisible();
  await page.getByPlaceholder('Search members').fill('Nobody');
  await expect(page.getByText('No search results found')).toBeVisible();
  await expect(page.getByText(/^There are no members/)).toHaveCount(0);
  await page.getByPlaceholder('Search members').fill('50000007');
  await button(page, 'Options for Rohan Bhatt').click();
  expect(bodiesOf(backend, 'searchCommunityMembers')).toMatchObject([
    { query: 'Nobody' },
    { query: '50000007', limit: 5, offset: 0 },
  ]);
  const foundAgain = page.waitForResponse(/search_follower/);
  await choose(page, 'Make Moderator', 'Make Moderator');
  await expect(page.getByText('Member added as moderator successfully')).toBeVisible();
  await foundAgain;

  await button(page, 'Options for Rohan Bhatt').click();
  await expect(button(page, 'Remove Moderator')).toBeVisible();
  await choose(page, 'Add profile label');
  await expect(button(page, 'Apply')).toBeDisabled();
  await page.getByRole('textbox', { name: 'Add label' }).fill('  Mentor ');
  await page.getByRole('radio', { name: 'Color 2' }).click();
  await button(dialogOf(page), 'Close').click();
  await button(page.getByRole('dialog', { name: /exiting/ }), 'Cancel').click();
  backend.next('editLabel', REFUSED);
  await button(page, 'Apply').click();
  await expect(page.getByText(REFUSED.body.message)).toBeVisible();
  await button(page, 'Apply').click();
  await expect(row(page, 'Rohan')).toContainText('Mentor');
  expect(lastBody(backend, 'editLabel')).toEqual({ user_id: cast.rohan, label: 'Mentor ', label_color: '#2457B8' });

  await page.getByRole('tab', { name: 'Moderators', exact: true }).click();
  await expect(row(page, 'Meera')).toBeInViewport();
  await button(page, 'Options for Meera Joshi').click();
  await choose(page, 'Block member', 'Block');
  await expect(row(page, 'Meera')).toHaveCount(0);
  expect(lastBody(backend, 'blockUserV2')).toMatchObject({ user_id: cast.meera, to_delete: {} });
});

test('two overlapping unblocks each remove their own row', async ({ page, backend }) => {
  backend.state.blocked = [cast.asha, cast.rohan, cast.sana];
  await enter(page, members.moderator);
  backend.next('blockedMembersV2', REFUSED);
  await open(page, 'BlockedMembers');
  await button(page, 'Try again').click();
  const finish = backend.hold('unblockUserV2');
  for (const name of ['Asha', 'Rohan']) {
    await button(page.getByTestId('blocked-row').filter({ hasText: name }), 'Unblock').click();
    await button(dialogOf(page), 'Unblock').click();
  }
  await expect(page.getByText('UnBlocked Rohan')).toBeVisible();
  finish();
  await expect(page.getByText('1 members blocked')).toBeVisible();
  await expect(page.getByTestId('blocked-row')).toHaveText([/Sana/]);
});

test('the leaderboard, its points and the device limits', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'LeaderBoard');
  await expect(button(page, /Asha/)).toBeVisible();
  backend.next('leaderBoardData', REFUSED);
  await page.getByRole('radio', { name: 'Lifetime' }).click();
  await expect(button(page, 'Try again')).toBeVisible();
  backend.next('leaderBoardData', { edit: ({ data }) => (data.top_participants = []) });
  await button(page, 'Try again').click();
  await expect(page.getByText('No data got collected yet for this lifetime')).toBeVisible();
  await page.getByRole('radio', { name: 'Week' }).click();
  await button(page, 'Points criteria').click();
  await expect(page.getByText('- 25')).toBeVisible();
  expect(bodiesOf(backend, 'leaderBoardData')).toHaveLength(3);

  backend.next('getLBsettings', REFUSED);
  await open(page, 'LBSettings');
  await button(page, 'Try again').click();
  await page.getByLabel('Coins for Create a post').fill('600');
  await expect(page.getByText('Coin value cannot exceed 500')).toBeVisible();
  await button(page, 'Save').click();
  await page.getByText('Points cannot be set to greater than 500 for any action.').click();
  await page.getByRole('switch', { name: 'Create a post' }).click();
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  expect(bodiesOf(backend, 'saveLBsettings')).toHaveLength(1);
  expect(backend.state.leaderboard.settings.awards.awards[0]).toMatchObject({ points: 600, enabled: false });

  const appLimit = page.getByRole('switch', { name: 'Set App Device limit' });
  await open(page, 'MiscSettings');
  await expect(appLimit).toBeChecked();
  await button(page, 'Back').click();
  await expect(appLimit).toBeHidden();
  await open(page, 'MiscSettings');
  await button(page, 'Decrease App limit').dblclick();
  await button(page, 'Save').click();
  await expect(page.getByText('App limit shall not be less than the course limit.')).toBeVisible();
  await appLimit.click();
  await button(page, 'Back').click();
  await button(dialogOf(page), 'Cancel').click();
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  expect(bodiesOf(backend, 'saveDeviceLimit')).toEqual([{ device_limit: null, course_device_limit: 2 }]);
});
