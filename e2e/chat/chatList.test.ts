import type { Page } from '@playwright/test';

import {
  addMembers,
  addMessage,
  changeData,
  changeMessage,
  createChat,
  deleteChat,
  DELETED,
  removeMembers,
} from '../../sample-backend/chat/changes';
import { now } from '../../sample-backend/chat/store';
import { chatRow, chatRows, enter, expect, members, screensOf, test } from '../app';
import { comeBack } from '../helpers/checkout';
import { bubble, chatOf, creatorSays, write } from '../helpers/conversation';
import { takeRenders, watchRenders } from '../helpers/renders';

const READER = 'member-reader';
const TOP = ['Market notes', 'Investors lounge', 'Portfolio letters'];
const refused = { status: 500, body: { message: 'Not now' } };

async function openChats(page: Page, number = members.reader) {
  await enter(page, number);
  await page.getByRole('tab', { name: 'Chats' }).click();
}

async function choose(page: Page, name: string, action: string) {
  await chatRow(page, name).click({ button: 'right' });
  await page.getByRole('button', { name: action, exact: true }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
}

const expectOnTop = (page: Page, ...names: string[]) =>
  expect.poll(async () => (await chatRows(page)).slice(0, names.length)).toEqual(names);

/** Returns the titles seen while scrolling. */
async function scrollToEnd(page: Page) {
  const seen = new Set<string>();
  await page.mouse.move(200, 500);
  await expect(async () => {
    for (const title of await chatRows(page)) seen.add(title);
    await page.mouse.wheel(0, 300);
    expect(seen).toContain('Off topic');
    await expect(chatRow(page, 'Off topic')).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [100] });
  return [...seen];
}

const REDIRECT = { value: 'messages', label: 'Chats', redirect_url: '/media/picture.jpg?plan=chat' };

test('a configured redirect sends non-paying members to its page', async ({ page, backend, baseURL }) => {
  backend.state.tabs = [{ value: 'feed', label: 'Feed' }, REDIRECT];
  const opened = page.waitForEvent('popup');
  await openChats(page);
  await expect(await opened).toHaveURL(baseURL + REDIRECT.redirect_url);
  await expect(page.getByRole('tab', { name: 'Feed' })).toHaveAttribute('aria-selected', 'true');
  expect(backend.chatSockets.connections).toEqual([]);
});

test('where Chats is the first tab, a button opens the redirect again', async ({ page, backend, baseURL }) => {
  backend.state.tabs = [REDIRECT];
  const first = page.waitForEvent('popup');
  await enter(page, members.reader);
  await first;
  await comeBack(page);
  const again = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Open it again' }).click();
  await expect(await again).toHaveURL(baseURL + REDIRECT.redirect_url);
});

for (const who of ['creator', 'paying'] as const) {
  test(`the ${who} member is not redirected`, async ({ page, backend }) => {
    backend.state.tabs = [{ value: 'feed', label: 'Feed' }, REDIRECT];
    await openChats(page, members[who]);
    await expectOnTop(page, 'Market notes');
    expect(page.context().pages()).toHaveLength(1);
  });
}

test('a member without chats is not connected, and sees the first chat on return', async ({ page, backend }) => {
  backend.reset('noChats');
  await openChats(page);
  await expect(page.getByText('You have not joined any channels yet.')).toBeVisible();
  expect(backend.chatSockets.connections).toEqual([]);

  await page.getByRole('tab', { name: 'Profile' }).click();
  addMembers(backend.state, chatOf(backend, 'group-open'), [READER]);
  await page.getByRole('tab', { name: 'Chats' }).click();
  await expectOnTop(page, 'Beginners');
});

test('a message moves its chat to the top, unread until the chat is opened', async ({ page, backend }) => {
  backend.next('fetchIsPartOfChat', refused);
  await openChats(page);
  await expect(chatRow(page, 'Index funds').getByLabel('99+ unread')).toBeVisible();
  await expect.poll(async () => (await chatRows(page))[9]).toBe('First salary');

  creatorSays(backend, 'group-5', 'Anybody here?');
  await expectOnTop(page, 'First salary', ...TOP);
  const row = chatRow(page, 'First salary');
  await expect(row).toContainText('Anybody here?');
  await expect(row.getByLabel('1 unread')).toBeVisible();

  await row.click();
  await expect.poll(() => backend.callsOf('chat.markRead')).not.toEqual([]);
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(row).toBeVisible();
  await expect(row.getByLabel(/unread/)).toHaveCount(0);
  creatorSays(backend, 'group-5', 'Still live');
  await expect(row).toContainText('Still live');
});

test("a message renders its chat's row alone, also below an open conversation", async ({ page, backend }) => {
  await watchRenders(page);
  await openChats(page);
  await expectOnTop(page, ...TOP);
  const row = page.getByTestId('chat:First salary');
  const rendersOf = async (text: string) => {
    creatorSays(backend, 'group-5', text);
    await expect(row).toContainText(text);
    return (await takeRenders(page)).filter((id) => id.startsWith('chat:'));
  };
  await rendersOf('Moves to the top');
  await expectOnTop(page, 'First salary', ...TOP);
  await takeRenders(page);
  expect(await rendersOf('Stays there')).toEqual(['chat:First salary']);

  await row.click();
  await expect(bubble(page, 'Stays there')).toBeVisible();
  await takeRenders(page);
  expect(await rendersOf('Out of sight')).toEqual(['chat:First salary']);
});

test('pagination returns each chat once, even if chats move meanwhile', async ({ page, backend }) => {
  await openChats(page);
  await expectOnTop(page, ...TOP);
  creatorSays(backend, 'group-19', 'From the second page');
  await expectOnTop(page, 'Pune meet-up');
  removeMembers(backend.state, chatOf(backend, 'group-2'), [READER]);
  // Neither matches the filter, but a member who is added sees the chat immediately.
  creatorSays(backend, 'direct-creator', 'Not among the groups');
  const support = { type: 'Groups', name: 'Help desk', created_by_id: 'member-moderator' } as const;
  createChat(backend.state, support, [READER]);
  createChat(backend.state, { type: 'messaging', created_by_id: 'member-asha' }, [READER]);
  await expectOnTop(page, 'Help desk', 'Pune meet-up', ...TOP);

  const topics = Array.from({ length: 20 }, (_, at) => chatOf(backend, `group-${at + 1}`).data.name!);
  expect(await scrollToEnd(page)).toEqual([
    ...['Help desk', 'Pune meet-up', ...TOP, 'Inner circle', 'Walk and talk'],
    ...topics.filter((name) => name !== 'Small caps' && name !== 'Pune meet-up'),
  ]);
});

test('keeps the scroll position when a visible row moves to the top', async ({ page, backend }) => {
  await openChats(page);
  await expectOnTop(page, ...TOP);
  await scrollToEnd(page);
  for (const number of [10, 11, 12, 13]) {
    creatorSays(backend, `group-${number}`, 'Up');
    await expect(chatRow(page, chatOf(backend, `group-${number}`).data.name!)).not.toBeInViewport();
    await expect(chatRow(page, 'Founders')).toBeInViewport();
  }
});

test('the latest filter wins, even if the earlier response arrives last', async ({ page, backend }) => {
  await openChats(page);
  await expectOnTop(page, ...TOP);
  const answer = backend.hold('chat.queryChannels');
  await page.getByRole('radio', { name: 'Support', exact: true }).click();
  await expect.poll(() => backend.callsOf('chat.queryChannels')).toHaveLength(2);
  await page.getByRole('radio', { name: 'Direct' }).click();
  const direct = ['Ishaan Dravenholt', 'Meera Joshi', 'Vikram Noor', 'Leela Kapadia'];
  await expect.poll(() => chatRows(page)).toEqual(direct);

  const late = page.waitForResponse(/queryChannels/);
  answer();
  await (await late).finished();
  creatorSays(backend, 'direct-creator', 'After the late answer');
  await expect(chatRow(page, 'Ishaan')).toContainText('After the late answer');
  expect(await chatRows(page)).toEqual(direct);

  await page.getByRole('radio', { name: 'Direct' }).click();
  await expect.poll(() => backend.callsOf('chat.queryChannels')).toHaveLength(4);
  await chatRow(page, 'Meera Joshi').click();
  expect((await screensOf(page)).at(-1)).toMatchObject({
    name: 'DirectChat',
    params: { channelID: 'direct-moderator', userID: 'member-moderator', channelName: 'Meera Joshi' },
  });
});

test("the owner's pinned view ends with the last pinned chat, and stays off", async ({ page, backend }) => {
  test.slow();
  await openChats(page, members.creator);
  const view = page.getByRole('switch', { name: 'Pinned chats only' });
  await choose(page, 'Investors lounge', 'Pin Chat');
  await choose(page, 'Inner circle', 'Pin Chat');
  await view.click();
  await expect.poll(() => chatRows(page)).toEqual(['Investors lounge', 'Inner circle']);

  await choose(page, 'Investors lounge', 'Unpin Chat');
  await expect.poll(() => chatRows(page)).toEqual(['Inner circle']);
  await choose(page, 'Inner circle', 'Unpin Chat');
  await expectOnTop(page, ...TOP);
  await expect(view).toHaveCount(0);
  await expect.poll(() => backend.callsOf('chat.readUser')).toHaveLength(4);
  expect(backend.callsOf('unpinChannel').at(-1)!.body).toEqual({ type: 'GroupsPaid', id: 'group-bought' });

  await choose(page, 'Market notes', 'Pin Chat');
  await expect(view).not.toBeChecked();
  await choose(page, 'Market notes', 'Unpin Chat');
  await expect(view).toHaveCount(0);
  await expectOnTop(page, ...TOP);
});

test("a message deleted before it was read doesn't count; a deleted chat is no longer pinned", async ({
  page,
  backend,
}) => {
  await openChats(page, members.creator);
  const lounge = chatOf(backend, 'group-free');
  const badge = chatRow(page, 'Investors lounge').getByLabel('3 unread');
  await expect(badge).toBeVisible();
  const late = addMessage(backend.state, lounge, READER, { text: 'Sent by mistake' });
  await expect(chatRow(page, 'Investors lounge').getByLabel('4 unread')).toBeVisible();
  changeMessage(backend.state, lounge, late, DELETED);
  await expect(badge).toBeVisible();

  const pin = backend.hold('pinChannel');
  await choose(page, 'Inner circle', 'Pin Chat');
  await page.getByRole('switch', { name: 'Pinned chats only' }).click();
  pin();
  await expect.poll(() => chatRows(page)).toEqual(['Inner circle']);
  deleteChat(backend.state, chatOf(backend, 'group-bought'));
  await expectOnTop(page, 'Investors lounge');
  await expect(page.getByRole('switch', { name: 'Pinned chats only' })).toHaveCount(0);
});

for (const [action, call, mark] of [
  ['Mute Messages', 'chat.mute', 'Muted'],
  ['Pin Chat', 'pinChannel', 'Pinned'],
  ['Hide', 'chat.hide', undefined],
] as const) {
  test(`"${action}" is optimistic, and rolls back with an error when rejected`, async ({ page, backend }) => {
    await openChats(page);
    const row = chatRow(page, 'Investors lounge');
    const expectDone = (isDone: boolean) =>
      mark ? expect(row.getByLabel(mark)).toHaveCount(Number(isDone)) : expect(row).toHaveCount(Number(!isDone));
    let refuse = () => {};
    backend.next(call, { ...refused, until: new Promise((done) => (refuse = done)) });
    await choose(page, 'Investors lounge', action);
    await expectDone(true);
    refuse();
    await expect(page.getByText(/^Unable to .* this chat/)).toBeVisible();
    await expectDone(false);
    await expectOnTop(page, ...TOP);

    await choose(page, 'Investors lounge', action);
    await expect.poll(() => backend.callsOf(call)).toHaveLength(2);
    await page.getByRole('radio', { name: 'Direct' }).click();
    await expectOnTop(page, 'Ishaan Dravenholt');
    await page.getByRole('radio', { name: 'Groups' }).click();
    await expectOnTop(page, 'Market notes');
    await expectDone(true);
    await expect(page.getByRole('switch')).toHaveCount(0);

    creatorSays(backend, 'group-free', 'Hidden or not');
    await expectOnTop(page, 'Investors lounge', 'Market notes');
  });
}

test('opening a muted chat marks its uncounted messages as read', async ({ page, backend }) => {
  const membership = chatOf(backend, 'group-free').members.get(READER)!;
  Object.assign(membership, { isMuted: true, read: now() });
  creatorSays(backend, 'group-free', 'Quietly');
  await openChats(page);
  await expect(chatRow(page, 'Investors lounge')).toContainText('Quietly');
  await expect(chatRow(page, 'Investors lounge').getByLabel(/unread/)).toHaveCount(0);
  await chatRow(page, 'Investors lounge').click();
  await expect.poll(() => backend.callsOf('chat.markRead')).toHaveLength(1);
});

test('"Retry" reconnects, and the rows are up to date after a lost connection', async ({ page, backend }) => {
  let mend = backend.chatSockets.cut();
  await page.clock.install();
  await openChats(page);
  await expect(page.getByText('Unable to load your conversations!')).toBeVisible();
  mend();
  await page.getByRole('button', { name: 'Retry' }).click();
  await expectOnTop(page, ...TOP);

  mend = backend.chatSockets.cut();
  creatorSays(backend, 'group-3', 'While you were away');
  creatorSays(backend, 'group-20', 'Not even loaded');
  deleteChat(backend.state, chatOf(backend, 'group-free'));
  changeData(backend.state, chatOf(backend, 'channel-bought'), { name: 'Letters' });
  await page.clock.fastForward(60_000);
  mend();
  await expect(async () => {
    await page.clock.fastForward(30_000);
    await expect(chatRow(page, 'Off topic')).toBeVisible({ timeout: 2000 });
  }).toPass();
  await expectOnTop(page, 'Off topic', 'Dividends', 'Market notes', 'Letters');
  await expect(chatRow(page, 'Dividends')).toContainText('While you were away');
  await expect(chatRow(page, 'Dividends').getByLabel('1 unread')).toBeVisible();
});

test('a message that failed to send shows as such, until somebody writes', async ({ page, backend }) => {
  await openChats(page);
  const row = chatRow(page, 'Investors lounge');
  await row.click();
  backend.next('chat.sendMessage', refused);
  await write(page, 'From the train');
  await expect(bubble(page, 'From the train')).toContainText('Not sent');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(row).toContainText('Not sent: From the train');
  await expect(row.getByLabel('Sending')).toHaveCount(0);
  creatorSays(backend, 'group-free', 'Good morning');
  await expect(row).toContainText('Good morning');
  await expect(row).not.toContainText('Not sent');
});
