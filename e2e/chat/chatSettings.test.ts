import type { Page } from '@playwright/test';

import { findChat } from '../../sample-backend/chat/store';
import { buttonWith, dialogOf, enter, expect, members, namesOf, open, screensOf, test } from '../app';

async function choose(page: Page, name: string) {
  await page.getByRole('button', { name: 'More', exact: true }).click();
  await page.getByRole('menuitem', { name, exact: true }).click();
}

test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

test('a member copies the affiliate link and toggles notifications', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'GroupChat', { channelID: 'group-bought', channelType: 'GroupsPaid' });
  await choose(page, 'Settings');
  await expect(page.getByText('earn up to ₹112')).toBeVisible();
  backend.next('updateUserAffiliate', { status: 500 });
  await buttonWith(page, 'COPY').click();
  await expect(page.getByText('Link copied!')).toBeVisible();
  const copied = await page.evaluate(() => navigator.clipboard.readText());
  expect(copied).toBe('https://community.example/jgp/group-bought?ref=kabir');
  await expect
    .poll(() => backend.callsOf('updateUserAffiliate'))
    .toMatchObject([{ body: { offering_id: 'group-bought', offering_type: 'ZoveGroupChat' } }]);

  const notifications = page.getByRole('switch', { name: 'Notifications' });
  const refuse = backend.hold('chat.mute', { status: 500 });
  await notifications.click();
  await expect(notifications).not.toBeChecked();
  refuse();
  await expect(page.getByText('Unable to update notification settings!')).toBeVisible();
  await expect(notifications).toBeChecked();

  await notifications.click();
  await expect(page.getByText('Notification settings updated!')).toBeVisible();
  expect(backend.callsOf('chat.mute')).toHaveLength(2);
  await buttonWith(page, 'Back').click();
  await choose(page, 'Unmute notifications');
  await expect
    .poll(() => backend.callsOf('addClevertapProperty'))
    .toMatchObject([{ body: { channelID: 'group-bought', type: 'paidgroups' } }]);
});

test('the creator manages a paid channel from its settings', async ({ page, backend }) => {
  await enter(page, members.creator);
  backend.next('fetchChannelDetailsFromIDV2', { status: 500 });
  await open(page, 'ChannelChatSettings', { channelID: 'channel-paid', source: 'BroadcastChannelPaid' });
  await expect(page.getByText('Unable to load channel. Please try later!')).toBeVisible();
  await expect(buttonWith(page, 'Edit channel')).toHaveCount(0);
  await buttonWith(page, 'Try again').click();
  await expect(buttonWith(page, /Administrators\s*1/)).toBeVisible();

  for (const [name, route, params] of [
    ['Edit channel', 'EditPaidChannel', { channelID: 'channel-paid' }],
    ['OFFER DASHBOARD', 'OfferDashboard', { channelType: 'ZovePaidChannel', offeringPrice: 499 }],
    ['Channel type', 'EditChannelSettings', { source: 'Edit', viewFlag: 'Public', urlText: 'community.example/jcp/' }],
    ['Subscribers', 'ManageChannelMembers', { channelObj: { channelName: 'Morning calls', isAdmin: true } }],
  ] as const) {
    await buttonWith(page, name).click();
    await expect.poll(async () => (await screensOf(page)).at(-1)).toMatchObject({ name: route, params });
    await buttonWith(page, 'Back').first().click();
  }

  async function stop() {
    await buttonWith(page, 'STOP AFFILIATE').click();
    await dialogOf(page).getByRole('button', { name: 'STOP AFFILIATE' }).click();
  }
  backend.next('stopAutomationAffiliate', { status: 500 });
  await stop();
  await expect(page.getByText('Unable to proceed. Please try later!')).toBeVisible();
  await stop();
  await expect(page.getByText('Stopped affiliate for this channel!')).toBeVisible();
  await expect(page.getByText('Subscriptions sold through affiliate network')).toBeVisible();
  await expect(buttonWith(page, 'STOP AFFILIATE')).toHaveCount(0);
});

test('the owner clears and deletes a channel; every view of it navigates home', async ({ page, backend, browser }) => {
  test.slow();
  const chat = { channelID: 'channel-public', channelType: 'BroadcastChannel' };
  const other = await (await browser.newContext()).newPage();
  await Promise.all([enter(page, members.creator), enter(other, members.reader)]);
  await Promise.all([open(page, 'ChannelChat', chat), open(other, 'ChannelChat', chat)]);
  await expect(buttonWith(other, 'Pinned Message')).toBeVisible();

  await choose(page, 'Delete messages');
  await buttonWith(page, 'Yes').click();
  await expect(page.getByText('Messages deleted')).toBeVisible();
  await expect(buttonWith(other, 'Pinned Message')).toHaveCount(0);

  await choose(other, 'Settings');
  await expect(other.getByText('Description', { exact: true })).toBeVisible();
  await choose(page, 'Delete channel');
  const request = page.waitForRequest('**/delete/zove_channel');
  await buttonWith(page, 'Yes').click();
  expect((await request).postDataJSON()).toEqual({ channel_id: 'channel-public', channel_type: 'BroadcastChannel' });
  const notice = 'Oh snap! The chat you were viewing has been deleted by the creator and is no longer available.';
  await expect(other.getByText(notice)).toBeVisible();
  for (const one of [page, other]) await expect.poll(() => namesOf(one)).toEqual(['Home']);
  await expect(page.getByText(notice)).toHaveCount(0);
  expect(findChat(backend.state, 'channel-public')).toBeUndefined();
  await other.context().close();
});

test('a member leaves a free group, unless the request fails', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'GroupChat', { channelID: 'group-free' });
  backend.next('chat.removeMembers', { status: 500 });
  await choose(page, 'Leave');
  await expect(page.getByText('Request failed. Please try again!')).toBeVisible();
  await choose(page, 'Leave');
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
  await expect
    .poll(() => backend.callsOf('removeClevertapProperty'))
    .toMatchObject([{ body: { channelID: 'group-free', type: 'freegroups' } }]);
});

test("a direct chat's header shows blocking and presence", async ({ page, browser }) => {
  test.slow();
  await enter(page, members.reader);
  await open(page, 'DirectChat', { channelID: 'direct-blocked' });
  await expect(page.getByText('User is blocked by you')).toBeVisible();
  await open(page, 'DirectChat', { channelID: 'direct-moderator' });
  await expect(page.getByText('Last seen 2 hours ago')).toBeVisible();

  const other = await (await browser.newContext()).newPage();
  await enter(other, members.moderator);
  await open(other, 'DirectChat', { channelID: 'direct-moderator' });
  await buttonWith(page, /Meera Joshi\s*Online/).click();
  expect((await screensOf(page)).at(-1)).toEqual({ name: 'Profile', params: { userID: 'member-moderator' } });
  await other.context().close();
});
