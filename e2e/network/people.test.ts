import type { Page } from '@playwright/test';

import { addMembers, removeMembers } from '../../sample-backend/chat/changes';
import { findChat } from '../../sample-backend/chat/store';
import { NAMESAKES, NEWCOMER } from '../../sample-backend/network/people';
import {
  bodiesOf,
  button,
  buttonWith,
  chatRow,
  chatRows,
  enter,
  exactText,
  expect,
  members,
  namesOf,
  open,
  tab,
  test,
} from '../app';
import { lastScreen } from '../helpers/forms';
import { enterPeople, paidFeature, person, refused } from './helpers';

const waveButton = (page: Page, id: string) => button(page.getByTestId(`landed:${id}`), /^Waved? to/);

test('a wave opens the direct chat, and "Message" replaces a profile with it', async ({ page, backend }) => {
  await enter(page, members.reader);
  await tab(page, 'Network').click();
  const answer = backend.hold('chat.queryChannels');
  await tab(page, 'People').click();
  const wave = waveButton(page, 'member-rohan');
  await expect(wave).toBeDisabled();
  answer();
  await expect(waveButton(page, 'member-blocked')).toContainText('Waved');
  await wave.click();
  expect(await lastScreen(page)).toEqual({
    name: 'DirectChat',
    params: { userID: 'member-rohan', isInterestBased: true, wave: true },
  });
  await expect.poll(() => bodiesOf(backend, 'chat.sendMessage')).toMatchObject([{ message: { text: '👋' } }]);
  await button(page, 'Back').click();
  await expect(wave).toContainText('Waved');

  await button(person(page, 'member-moderator'), /^Meera/).click();
  await button(page, 'Message Meera Joshi').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'DirectChat']);
  await button(page, 'Back').click();

  await buttonWith(page, 'Kabir Sethi').first().click();
  await expect(button(page, 'Edit profile')).toBeVisible();
  await expect(page.getByText('To view your latest badges')).toBeVisible();
  await expect(button(page, /^(Wave to|Message) Kabir/)).toHaveCount(0);
  await expect(page.getByText('Common Groups:')).toBeHidden();
});

test('people show while the chat service is away, and waves are gated', async ({ page, backend }) => {
  backend.chatSockets.cut();
  await enterPeople(page, members.silent);
  const wave = waveButton(page, 'member-rohan');
  await wave.click();
  await button(paidFeature(page), 'Cancel').click();
  await expect(wave).toHaveAccessibleName('Wave to Rohan Bhatt');
  expect(await namesOf(page)).toEqual(['Home']);
});

test('where members may not write to each other, who has paid is told so and sold nothing', async ({
  page,
  backend,
}) => {
  backend.state.communityRules.permissions.can_user_dm_user = false;
  await enterPeople(page, members.paying);
  await waveButton(page, 'member-rohan').click();
  await expect(exactText(page, "Members can't write to each other here.")).toBeVisible();
  await expect(button(page, 'Become a Member')).toHaveCount(0);
});

test("a namesake's wave and groups don't count, and common groups page by three", async ({ page, backend }) => {
  const { state } = backend;
  const [first, second] = NAMESAKES;
  for (const chat of state.chat.chats.values()) removeMembers(state, chat, [second.id]);
  addMembers(state, findChat(state, 'group-walkers')!, [first.id, NEWCOMER.id]);
  const shared = ['group-property', 'channel-crypto', 'group-open', 'channel-open'].map((id) => findChat(state, id)!);
  for (const chat of shared) addMembers(state, chat, [second.id, NEWCOMER.id]);

  await enterPeople(page, second.phone.slice(3));
  await expect(waveButton(page, NEWCOMER.id)).toBeEnabled();

  backend.next('getUserProfileDetails', refused);
  await button(page.getByTestId(`landed:${NEWCOMER.id}`), new RegExp(`^${NEWCOMER.firstName}`)).click();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(button(page, /^Message /)).toHaveCount(0);
  await button(page, 'Try again').click();
  await page.getByText('Basics:').hover();
  const names = shared.map(({ data }) => data.name!).sort();
  await expect.poll(() => page.mouse.wheel(0, 600).then(async () => (await chatRows(page)).sort())).toEqual(names);
  await chatRow(page, 'Rent or buy').click();
  expect(await lastScreen(page)).toMatchObject({ name: 'GroupChat', params: { channelID: 'group-property' } });
});

test('filters send names, and a late response to an older one is ignored', async ({ page, backend }) => {
  await enterPeople(page, members.reader);
  await button(page, 'Filter').click();
  const late = backend.hold('getNetworkingPeople');
  await page.getByRole('checkbox', { name: 'Taxes' }).click();
  await button(page, 'Apply').click();
  await expect(page.getByTestId('sheet')).toBeHidden();

  await button(page, 'Filter, 1 applied').click();
  await tab(page, 'Location').click();
  await page.getByPlaceholder('Enter location').fill('che');
  await page.getByRole('checkbox', { name: 'Chennai, India' }).click();
  await button(page, 'Apply').click();
  await expect(person(page, 'member-102')).toContainText('Sana');
  const response = page.waitForResponse(/networking\/people/);
  late();
  await (await response).finished();
  await expect(person(page, 'member-moderator')).toBeHidden();
  expect(bodiesOf(backend, 'getNetworkingPeople')).toContainEqual({
    landedReq: false,
    discPeopleReq: false,
    appliedInt: true,
    landedObj: { limit: 5, offset: 0 },
    appliedObj: { limit: 10, offset: 0, interests: ['Taxes'], locations: ['Chennai, India'] },
  });

  await expect(page.getByTestId('sheet')).toBeHidden();
  await button(page, 'Filter, 2 applied').click();
  await button(page, 'Reset').click();
  await expect(person(page, 'member-moderator')).toBeVisible();
});

test('the search pages, trims its text and ignores late responses', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'PeopleSearch');
  await expect(button(person(page, 'member-new'), 'Message Someone')).toBeDisabled();
  await buttonWith(page, /^Siddharth Bose/).hover();
  await page.mouse.wheel(0, 2000);
  const pages = () => bodiesOf(backend, 'getCommunityMembersForUsers').slice(0, 2);
  await expect.poll(pages).toMatchObject([0, 10].map((offset) => ({ offset, limit: 10, sort_order: -1 })));

  const field = page.getByPlaceholder('Search');
  const late = backend.hold('searchCommunityMembers');
  await field.fill(' meera ');
  await expect.poll(() => bodiesOf(backend, 'searchCommunityMembers')).toMatchObject([{ query: 'meera' }]);
  await field.fill('tara m');
  await expect(person(page, 'member-assistant')).toBeVisible();
  const response = page.waitForResponse(/search_follower/);
  late();
  await (await response).finished();
  await expect(person(page, 'member-moderator')).toBeHidden();

  await field.fill('  ');
  await expect(person(page, 'member-new')).toBeVisible();
  await field.fill('vikram');
  await button(person(page, 'member-blocked'), 'Message Vikram Noor').click();
  expect(await lastScreen(page)).toEqual({
    name: 'DirectChat',
    params: { userID: 'member-blocked', isInterestBased: true },
  });
});
