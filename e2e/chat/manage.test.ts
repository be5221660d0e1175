import type { Page } from '@playwright/test';

import { button, buttonWith, dialogOf, enter, expect, members, namesOf, open, test, visibleText } from '../app';
import { lastBody, lastScreen, save, saveAndSee } from '../helpers/forms';
import { managedChat } from '../helpers/managing';

const channel = { channelID: 'channel-public', channelType: 'BroadcastChannel' } as const;
const group = { channelID: 'group-free', channelType: 'Groups' } as const;

const candidate = (page: Page, name: string) => page.getByRole('checkbox', { name });
const search = (page: Page, text: string) =>
  page
    .getByPlaceholder(/^Search /)
    .filter({ visible: true })
    .fill(text);
const back = (page: Page) => button(page, 'Back').last().click();

async function choose(page: Page, row: string, action: string) {
  await button(page, row).click();
  await button(page, action).click();
}

async function openSettings(page: Page) {
  await open(page, 'ChannelChat', channel);
  await button(page, 'More').click();
  await page.getByRole('menuitem', { name: 'Settings', exact: true }).click();
}

/** Browsers have no address book: stores the developer page's sample contacts, and returns to the home. */
async function storeContacts(page: Page) {
  await open(page, 'NetworkLogs');
  for (const name of ['Components', 'Contacts', 'Store sample contacts']) await button(page, name).click();
  await page.getByText('Message your contacts directly').waitFor();
  await page.evaluate('navigationRef.goBack()');
}

test('the owner searches, promotes and removes members, and the settings follow', async ({ page, backend }) => {
  await enter(page, members.creator);
  await openSettings(page);
  await expect(buttonWith(page, /Administrators\s*2/)).toBeVisible();
  backend.next('chat.queryMembers', { status: 500 });
  await buttonWith(page, /Subscribers\s*\d/).click();
  await button(page, 'Try again').click();
  await expect(button(page, 'Meera Joshi, Admin')).toBeVisible();
  await expect(buttonWith(page, /, Owner$/)).toHaveCount(0);

  await search(page, 'Ra');
  await expect.poll(() => lastBody(backend, 'chat.queryMembers').filter).toEqual({ name: { $autocomplete: 'ra' } });
  await expect(button(page, 'Kabir Sethi, Subscriber')).toHaveCount(0);
  const queries = backend.callsOf('chat.queryMembers').length;
  await search(page, '');
  await button(page, 'Meera Joshi, Admin').click();
  await expect(button(page, 'View profile')).toBeVisible();
  await expect(button(page, 'Promote to admin')).toHaveCount(0);
  expect(backend.callsOf('chat.queryMembers')).toHaveLength(queries);

  const refuse = backend.hold('removeMemberFromChannel', { status: 403, body: { message: 'Not today' } });
  await button(page, 'Remove from channel').click();
  await expect(button(page, 'Meera Joshi, Admin')).toHaveCount(0);
  refuse();
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(button(page, 'Meera Joshi, Admin')).toBeVisible();

  await choose(page, 'Kabir Sethi, Subscriber', 'Promote to admin');
  await expect(page.getByText('Promoted to admin successfully!')).toBeVisible();
  expect(lastBody(backend, 'addAdminToChannel')).toEqual({
    selectedMember: 'member-reader',
    channelID: 'channel-public',
  });
  await back(page);
  await buttonWith(page, /Administrators\s*3/).click();
  await choose(page, 'Kabir Sethi, Admin', 'Remove from admin');
  await expect(page.getByText('Admin removed successfully!')).toBeVisible();
  await expect(buttonWith(page, 'Kabir Sethi')).toHaveCount(0);

  await open(page, 'ManageGroupMembers', managedChat(group));
  await button(page, 'Kabir Sethi, Subscriber').click();
  await expect(button(page, 'Remove from group')).toBeVisible();
  await expect(button(page, 'View profile')).toHaveCount(0);
  await button(page, 'Remove from group').click();
  await expect(page.getByText('Subscriber removed successfully!')).toBeVisible();
  await expect(buttonWith(page, 'Kabir Sethi')).toHaveCount(0);
});

test('a member beyond the first hundred is found by name and becomes an admin', async ({ page, backend }) => {
  backend.reset('manyMembers');
  const { id, firstName, lastName } = backend.state.members.find((member) => member.id === 'member-230')!;
  const name = `${firstName} ${lastName}`;
  await enter(page, members.creator);
  await open(page, 'ManageChannelMembers', managedChat(channel));
  await expect(visibleText(page, 'Only 100 members are shown')).toBeVisible();
  await expect(button(page, 'Unnamed member, Subscriber')).toBeVisible();
  await search(page, name);
  await expect(button(page, `${name}, Subscriber`)).toBeVisible();
  await back(page);

  await open(page, 'ManageChannelAdmins', managedChat(channel));
  await button(page, 'Add Admins').click();
  await expect(candidate(page, 'Kabir Sethi')).toBeVisible();
  await expect(candidate(page, 'Meera Joshi')).toHaveCount(0);
  await search(page, name);
  await candidate(page, name).click();
  await button(page, 'Save').evaluate((check: HTMLElement) => [check.click(), check.click()]);
  await expect(button(page, `${name}, Admin`)).toBeVisible();
  expect(await namesOf(page)).toEqual(['Home', 'ManageChannelAdmins']);
  expect(backend.callsOf('addAdminsToChannel')).toMatchObject([{ body: { adminIDArray: [id] } }]);
});

test('contacts are added to a channel in the order of choice', async ({ page, backend }) => {
  await enter(page, members.creator);
  await storeContacts(page);
  await openSettings(page);
  await buttonWith(page, /Subscribers\s*\d/).click();
  await button(page, 'Add Subscribers').click();
  await expect(page.getByLabel('Already a member')).toHaveCount(3);
  await expect(candidate(page, 'Asha didi')).toHaveCount(0);

  await candidate(page, 'Varun').click();
  await search(page, 'neigh');
  await button(page, 'View').click();
  await dialogOf(page).getByRole('checkbox', { name: 'Varun' }).click();
  await expect(dialogOf(page)).toHaveCount(0);
  await search(page, '');
  await expect(candidate(page, 'Varun')).not.toBeChecked();

  await candidate(page, 'Yusuf').click();
  for (const neighbour of await candidate(page, 'Neighbours').all()) await neighbour.click();
  await expect(page.getByText('3 members added')).toBeVisible();
  await save(page);
  await expect.poll(async () => (await namesOf(page)).at(-1)).toBe('ManageChannelMembers');
  const [first, ...others] = lastBody(backend, 'addSubscribersToChannel').subcribersIDArray as string[];
  expect([first, others.sort()]).toEqual(['member-333', ['member-338', 'member-339']]);

  // With nobody chosen, the check button returns to the open chat.
  await button(page, 'Add Subscribers').click();
  await expect(page.getByLabel('Already a member')).toHaveCount(6);
  await save(page);
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'ChannelChat']);
  expect(backend.callsOf('addSubscribersToChannel')).toHaveLength(1);
});

test('a new paid group goes through its settings and the contact picker', async ({ page, backend }) => {
  backend.reset('noSpaces');
  await enter(page, members.creator);
  await storeContacts(page);
  await open(page, 'EditGroupSettings', {
    channelID: 'group-paid',
    viewFlag: 'Private',
    paidFlag: true,
    redirectionFlag: true,
  });
  await save(page);
  await candidate(page, 'Yusuf').click();
  // The creator's own number.
  await expect(candidate(page, 'Ishaan')).toHaveCount(0);
  await candidate(page, 'Varun').click();
  expect(lastBody(backend, 'editGroup')).toMatchObject({ viewFlag: 'Private', viewFlagPrivacy: 'Public' });

  backend.next('addSubscribersToGroup', { status: 200, body: {} });
  await saveAndSee(page, 'Request failed. Please try again!');
  await save(page);
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'GroupChat']);
  expect((await lastScreen(page))!.params).toMatchObject({ channelID: 'group-paid', channelType: 'GroupsPaid' });
  expect(lastBody(backend, 'addSubscribersToGroup').subcribersIDArray).toEqual(['member-333', 'member-335']);
});

test('the owner changes visibility and category; a new chat ends at its packages', async ({ page, backend }) => {
  await enter(page, members.creator);
  await openSettings(page);
  await buttonWith(page, 'Channel type').click();
  await saveAndSee(page, 'You have not changed any settings!');
  await page.getByRole('radio', { name: 'Private Channel' }).click();
  backend.next('editChannel', { status: 400, body: { message: 'Try later' } });
  await saveAndSee(page, 'Try later');
  await saveAndSee(page, 'Successfully updated channel settings');
  await page.keyboard.press('Escape');
  await back(page);
  await expect(buttonWith(page, /Channel type\s*Private/)).toBeVisible();

  await buttonWith(page, 'Category').click();
  await saveAndSee(page, 'Please add category to continue!');
  await page.getByPlaceholder('Enter category').fill('stocks, funds');
  await saveAndSee(page, 'Successfully updated channel category');
  expect(lastBody(backend, 'addCategoryToChannel')).toEqual({
    channelID: 'channel-public',
    categoryArray: ['stocks, funds'],
  });

  await open(page, 'AddChannelSubscribers', { channelID: 'channel-paid', paidFlag: true, redirectionFlag: true });
  await expect(page.getByText('No contacts')).toBeVisible();
  await save(page);
  await expect
    .poll(() => lastScreen(page))
    .toEqual({
      name: 'AddToPackage',
      params: { offeringType: 'ZoveChannelChat', offeringId: 'channel-paid', msg: 'Channel Created Successfully' },
    });
});
