import { changeMessage, hideChat } from '../../sample-backend/chat/changes';
import { findChat, now } from '../../sample-backend/chat/store';
import type { SampleBackend } from '../../sample-backend/server';
import { buttonWith, enter, expect, members, namesOf, open, test } from '../app';
import { bubble, storedWith, write } from '../helpers/conversation';

const FAILED = 'Unable to load group. Please try later!';

function rewrite({ state }: SampleBackend, id: string, place: number, changes: object) {
  const chat = findChat(state, id)!;
  changeMessage(state, chat, chat.messages[place]!, changes);
}

test('search navigates to an old message, even in a hidden chat', async ({ page, backend }) => {
  hideChat(backend.state, findChat(backend.state, 'group-free')!, 'member-reader');
  rewrite(backend, 'group-free', 14, { text: 'Zebras, at last' });
  rewrite(backend, 'group-2', 0, { text: 'Zebras elsewhere' });
  await enter(page, members.reader);
  await open(page, 'GroupChat', { channelID: 'group-free' });
  await page.getByRole('button', { name: 'More', exact: true }).click();
  await page.getByRole('menuitem', { name: 'Search message' }).click();
  const field = page.getByPlaceholder('Search message');

  await field.fill('giraffe');
  await field.press('Enter');
  await expect(page.getByText('No message found with this text.')).toBeVisible();
  await buttonWith(page, 'OK').click();

  backend.next('chat.search', { status: 503 });
  await field.fill('zebra');
  await field.press('Enter');
  await expect(page.getByText(FAILED)).toBeVisible();
  await buttonWith(page, 'Try again').click();
  await expect(buttonWith(page, /Zebras/)).toHaveCount(1);
  await buttonWith(page, /Zebras, at last/).click();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'GroupChat']);
  await expect(page.getByText('Zebras, at last')).toBeInViewport();
});

test('the banner tracks pin changes, and its list includes pins that are not loaded', async ({ page, backend }) => {
  rewrite(backend, 'group-free', 0, { text: 'The first rule' });
  rewrite(backend, 'group-free', 11, { text: 'The twelfth rule' });
  await enter(page, members.reader);
  backend.next('chat.search', { status: 503 });
  await open(page, 'GroupChat', { channelID: 'group-free' });
  await expect(buttonWith(page, 'Pinned Message: The twelfth rule')).toBeVisible();
  await expect.poll(() => backend.callsOf('chat.search')).toHaveLength(1);
  rewrite(backend, 'group-free', 20, { text: 'A new rule', pinned_at: now() });
  await expect(buttonWith(page, 'Pinned Message: A new rule')).toBeVisible();
  // Leaves fewer than ten of the loaded pins.
  for (const place of [5, 6, 7]) rewrite(backend, 'group-free', place, { pinned_at: undefined });
  rewrite(backend, 'group-free', 20, { text: 'A new rule, edited' });

  backend.next('chat.search', { status: 503 });
  await buttonWith(page, 'Pinned Message: A new rule, edited').click();
  await expect(page.getByText(FAILED)).toBeVisible();
  await buttonWith(page, 'Try again').click();
  await expect(buttonWith(page, / rule/)).toHaveText([/A new rule/, /The twelfth rule/, /The first rule/]);
  await buttonWith(page, /The first rule/).click();
  await expect(page.getByText('The first rule')).toBeInViewport();
});

test('neither list opens without the service, or for a non-member of a paid chat', async ({ page, backend }) => {
  rewrite(backend, 'group-paid', 0, { text: 'Secret', pinned_at: now() });
  const mend = backend.chatSockets.cut();
  await enter(page, members.reader);
  await open(page, 'PinnedMessageLists', { channelID: 'group-free', channelType: 'Groups' });
  await expect(page.getByText(FAILED)).toBeVisible();
  await buttonWith(page, 'Back').click();
  mend();

  const paid = { channelID: 'group-paid', channelType: 'Groups' };
  await open(page, 'PinnedMessageLists', paid);
  await expect(page.getByText(FAILED)).toBeVisible();
  await buttonWith(page, 'Back').click();
  await open(page, 'SearchMessageInChat', paid);
  await page.getByPlaceholder('Search message').fill('sec');
  await page.keyboard.press('Enter');
  await expect(page.getByText(FAILED)).toBeVisible();
  expect(backend.callsOf('chat.search')).toEqual([]);
});

test("the header's search is debounced and ignores stale responses", async ({ page, backend }) => {
  rewrite(backend, 'group-walkers', 0, { text: 'Apples' });
  rewrite(backend, 'group-walkers', 1, { text: 'Pears' });
  await page.clock.install();
  await enter(page, members.reader);
  await open(page, 'GroupChat', { channelID: 'group-walkers', isInterestBased: true });
  await expect(page.getByText('Apples')).toBeVisible();
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  await expect(page.getByText('Apples')).toBeHidden();
  const field = page.getByRole('textbox', { name: 'Search this chat' });

  const answer = backend.hold('chat.search');
  const first = page.waitForRequest('**/chat-service/search');
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 5000));
  await field.pressSequentially('app');
  await page.clock.resume();
  await expect
    .poll(() => backend.callsOf('chat.search'))
    .toMatchObject([{ body: { messages: { text: { $autocomplete: 'app' } } } }]);
  await field.fill('pear');
  await expect(page.getByText('Pears').filter({ visible: true })).toBeVisible();
  answer();
  await (await first).response();
  await expect(page.getByText('Apples')).toBeHidden();

  await buttonWith(page, 'Close search').click();
  await expect(page.getByText('Apples')).toBeVisible();
});

test('a quote in the results navigates to its message', async ({ page, backend }) => {
  rewrite(backend, 'group-1', 9, { text: 'Apples' });
  rewrite(backend, 'group-1', 119, { text: 'Pears', quoted_message_id: 'group-1-10' });
  await enter(page, members.reader);
  await open(page, 'GroupChat', { channelID: 'group-1', isInterestBased: true });
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  await page.getByRole('textbox', { name: 'Search this chat' }).fill('pear');
  await buttonWith(page, /^Reply to .*Apples/).click();
  await expect(page.getByText('Pears')).toBeHidden();
  await expect(page.getByText('Apples')).toBeInViewport();
});

test('sending closes the search, which would hide the message', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'GroupChat', { channelID: 'group-walkers', isInterestBased: true });
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  await write(page, 'Who is in on Sunday?');
  await expect(bubble(page, 'Who is in on Sunday?')).toBeInViewport();
  await expect(page.getByRole('textbox', { name: 'Search this chat' })).toBeHidden();
  await expect.poll(() => storedWith(backend, 'group-walkers', 'Who is in on Sunday?')).toHaveLength(1);
});
