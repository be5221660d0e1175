import type { Page } from '@playwright/test';

import { newMember } from '../../sample-backend/account/members';
import { addMembers, addMessage } from '../../sample-backend/chat/changes';
import { button, chatRow, chatRows, enter, expect, members, namesOf, open, screensOf, test } from '../app';
import { chatOf, keepMembers } from '../helpers/conversation';

const refused = { status: 500, body: { message: 'Not now' } };
const expectRows = (page: Page, ...names: string[]) => expect.poll(() => chatRows(page)).toEqual(names);

async function choose(page: Page, entry: string) {
  await button(page, 'More').click();
  await page.getByRole('menuitem', { name: entry }).click();
}

test('joining and leaving a group update its members and their count', async ({ page, backend }) => {
  const { state } = backend;
  const crowd = Array.from({ length: 24 }, (_, at) => ({ ...newMember({}), firstName: `Guest ${at + 1}` }));
  state.members.push(...crowd);
  keepMembers(backend, 'group-property');
  addMembers(
    state,
    chatOf(backend, 'group-property'),
    crowd.map(({ id }) => id),
  );
  await page.setViewportSize({ width: 390, height: 2600 });
  await enter(page, members.reader);
  await open(page, 'GroupDetails', { channelID: 'group-property', source: 'Groups' });
  const rows = page.getByTestId('member');
  await expect(rows).toHaveCount(25);
  await expect(page.getByText('25 Members')).toBeVisible();

  backend.next('chat.addMembers', refused);
  await button(page, 'Join the group').click();
  await expect(page.getByText('Request failed. Please try again!')).toBeVisible();
  await button(page, 'Join the group').click();
  await expect(page.getByText('26 Members')).toBeVisible();
  await expect(rows).toHaveCount(26);
  const topOf = async (name: string) => (await rows.filter({ hasText: name }).boundingBox())!.y;
  expect(await topOf('Kabir Sethi')).toBeLessThan(await topOf('Guest 24'));
  await expect(button(page, 'Join the group')).toHaveCount(0);

  await choose(page, 'Leave Group');
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(await namesOf(page)).toEqual(['Home', 'GroupDetails']);

  await choose(page, 'Leave Group');
  await button(page, 'Leave').click();
  await expect(page.getByText('25 Members')).toBeVisible();
  await expect(rows.filter({ hasText: 'Kabir Sethi' })).toHaveCount(0);
  await expect(button(page, 'Join the group')).toBeVisible();
  for (const name of ['addClevertapProperty', 'removeClevertapProperty']) {
    expect(backend.callsOf(name).map(({ body }) => body)).toEqual([
      { channelID: 'group-property', type: 'freegroups' },
    ]);
  }
});

test("group details report success only once confirmed, and the creator can't leave", async ({ page, backend }) => {
  keepMembers(backend, 'group-walkers', 'member-reader');
  await enter(page, members.creator);
  backend.next('chat.queryMembers', refused);
  await open(page, 'GroupDetails', { channelID: 'group-walkers', source: 'Groups' });
  await button(page, 'Try again').click();
  await expect(page.getByTestId('member')).toHaveCount(2);

  backend.next('chat.mute', refused);
  await choose(page, 'Mute notifications');
  await expect(page.getByText('Unable to update notification settings!')).toBeVisible();
  await expect(page.getByText('Successfully')).toHaveCount(0);
  await choose(page, 'Mute notifications');
  await expect(page.getByText('Channel Muted Successfully')).toBeVisible();
  await button(page, 'More').click({ position: { x: 20, y: 36 } });
  await expect(page.getByRole('menuitem')).toHaveText([/Share/, /Unmute notifications/]);
});

test('without the master package groups are locked', async ({ page, backend }) => {
  keepMembers(backend, 'channel-crypto');
  await enter(page, members.reader);
  await open(page, 'GroupSearch');
  await expectRows(page, 'Rent or buy', 'Crypto, calmly');
  const row = chatRow(page, 'Crypto, calmly');
  await expect(row).toContainText('1 Subscriber');
  await expect(row.getByLabel('Locked', { exact: true })).toBeVisible();
  await row.getByText('Join').click();
  await expect(page.getByRole('dialog', { name: 'Paid Feature' })).toBeVisible();
  expect(await namesOf(page)).toEqual(['Home', 'GroupSearch']);
});

test('the owner finds the groups in common with a member by id, and gets into them', async ({ page, backend }) => {
  addMembers(backend.state, chatOf(backend, 'group-property'), ['member-new']);
  await enter(page, members.creator);
  await open(page, 'GroupSearch', { joined: true, userId: 'member-new' });
  await expectRows(page, 'Rent or buy');
  await expect(page.getByText('Join', { exact: true })).toHaveCount(0);
  await chatRow(page, 'Rent or buy').click();
  expect((await screensOf(page)).at(-1)).toEqual({
    name: 'GroupChat',
    params: { channelID: 'group-property', channelType: 'Groups', isInterestBased: true },
  });
});

test('ignores stale search responses, and a failed search keeps the list', async ({ page, backend }) => {
  await enter(page, members.paying);
  await open(page, 'GroupSearch');
  const field = page.getByPlaceholder('Search');
  const searches = () =>
    backend.callsOf('searchGroupsChannels').map(({ body }) => (body as { queryText: string }).queryText);

  const answer = backend.hold('searchGroupsChannels');
  await field.fill('walk');
  await expect.poll(searches).toEqual(['walk']);
  await field.fill('rent');
  await expectRows(page, 'Rent or buy');
  const late = page.waitForResponse(/networking\/search/);
  answer();
  await (await late).finished();

  backend.next('searchGroupsChannels', refused);
  await field.fill('crypto');
  await expect(page.getByText('Not now')).toBeVisible();
  await expectRows(page, 'Rent or buy');
  await field.fill('nothing like it');
  await expect(page.getByText('No Groups')).toBeVisible();
  await field.fill('');
  await expectRows(page, 'Walk and talk', 'Rent or buy', 'Crypto, calmly');
  expect(searches()).toEqual(['walk', 'rent', 'crypto', 'nothing like it', '.']);
});

test('messages update live in both tabs, which share their search', async ({ page, backend }) => {
  const { state } = backend;
  await enter(page, members.reader);
  await open(page, 'Message&Invite');
  await expect(chatRow(page, 'Market notes')).toBeVisible();
  addMessage(state, chatOf(backend, 'group-20'), state.community.createdBy, { attachments: [{ type: 'image' }] });
  await expect(chatRow(page, 'Off topic')).toContainText('Ishaan Dravenholt: Photo');
  expect((await chatRows(page))[0]).toBe('Off topic');

  await page.getByPlaceholder('Search').fill('mee');
  await expectRows(page, 'Pune meet-up');
  await page.getByRole('tab', { name: 'Chats' }).click();
  await expectRows(page, 'Meera Joshi');
  await page.getByPlaceholder('Search').fill('me');
  await expectRows(page, 'Ishaan Dravenholt', 'Meera Joshi', 'Vikram Noor', 'Leela Kapadia');
  await chatRow(page, 'Leela').click();
  expect((await screensOf(page)).at(-1)).toEqual({
    name: 'DirectChat',
    params: { userID: 'member-paid', isInterestBased: true },
  });
});

test('hides the tab and chips from those who may not message members', async ({ page, backend }) => {
  for (const { data, members } of backend.state.chat.chats.values()) {
    if (data.type !== 'messaging') members.delete('member-silent');
  }
  await enter(page, members.silent);
  await page.getByRole('tab', { name: 'Chats' }).click();
  await expect(page.getByText('Nothing yet')).toBeVisible();
  await expect(page.getByRole('radio')).toHaveCount(0);
  await open(page, 'Message&Invite');
  await expect(page.getByText('No Groups')).toBeVisible();
  await expect(page.getByRole('tab')).toHaveText(['Groups']);
});

test('each tile of the create menu opens its screen', async ({ page }) => {
  const tiles: [label: string, name: string, params?: object][] = [
    ['Locked Message', 'SendLockedMessage'],
    ['Channel', 'AddChannel'],
    ['Group', 'AddGroup'],
    ['Webinar & Workshops', 'AddWhatsAppGroup', { type: 'webinar' }],
    ['Courses', 'AddNewCourse'],
    ['One to One Interaction', 'AddNewPersonalInteraction'],
    ['Telegram Paid Channel', 'AddWhatsAppGroup', { type: 'telegram_channel' }],
    ['Telegram Paid Group', 'AddWhatsAppGroup', { type: 'telegram_group' }],
    ['External Products', 'AddExternalProducts'],
    ['Free Lead Generation', 'FreeProduct'],
    ['Feed', 'AddFeed'],
  ];
  await enter(page, members.creator);
  const stored = JSON.stringify([{ displayName: 'Meera', phonenumber: '+915550000002', onDorvesk: true }]);
  await page.evaluate((list) => localStorage.setItem('app/contactList', list), stored);
  await open(page, 'AddNewMessage');
  for (const [label, name, params] of tiles) {
    await button(page, label).click();
    expect((await screensOf(page)).at(-1)).toEqual({ name, params });
    await button(page, 'Back').first().click();
  }
  await expect(page.getByText('Message your contacts directly')).toHaveCount(0);
});

test('stored member contacts open a direct chat, and survive a refresh without an address book', async ({ page }) => {
  await enter(page, members.reader);
  await open(page, 'NetworkLogs');
  for (const name of ['Components', 'Contacts', 'Store sample contacts', 'Refresh contacts'])
    await button(page, name).click();
  const contacts = page.getByRole('button', { name: /On Zove as/ });
  await expect(contacts).toHaveText([
    /Asha didi/,
    /Ishaan/,
    /Meera from work/,
    /Neighbours/,
    /Neighbours/,
    /Varun/,
    /Yusuf/,
  ]);
  await expect(contacts.getByLabel('Verified')).toHaveCount(1);
  await contacts.filter({ hasText: 'Meera' }).click();
  expect((await screensOf(page)).at(-1)).toMatchObject({
    name: 'DirectChat',
    params: { userID: 'member-moderator', channelName: 'Meera Joshi' },
  });
});
