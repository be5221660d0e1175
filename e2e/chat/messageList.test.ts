import type { Page } from '@playwright/test';

import { addMessage, changeMessage, DELETED, emptyChat } from '../../sample-backend/chat/changes';
import { button, enter, expect, members, open, test } from '../app';
import { openLongChat, sendAcross } from '../helpers/chatMeasure';
import { bubble, bubbles, chatOf, composer, creatorSays, write } from '../helpers/conversation';
import { wheel } from '../helpers/measure';

const LONG = 'group-long';
const READER = 'member-reader';

const numbered = (page: Page, number: number) => bubble(page, `#${number} `);
const topOf = async (page: Page, number: number) => (await page.getByText(`#${number} `).boundingBox())?.y;

async function enterLong(page: Page, at?: number) {
  await enter(page, members.reader);
  await open(page, 'GroupChat', { channelID: LONG, channelType: 'Groups', messageId: at && `${LONG}-${at}` });
  await expect(numbered(page, at ?? 10_000)).toBeInViewport();
}

/** Waits for scrolling to stop, then returns the number and position of the message at mid-screen. */
async function readingPlace(page: Page) {
  const look = () =>
    bubbles(page).evaluateAll((rows) => {
      const endOf = (row: Element) => row.getBoundingClientRect().bottom;
      // Not the row at 420, because a date label can be there.
      const [next] = rows.filter((row) => endOf(row) > 420).sort((a, b) => endOf(a) - endOf(b));
      return Number(/#(\d+)/.exec(next?.textContent ?? '')?.[1]);
    });
  let place = { number: 0, top: 0 as number | undefined };
  await expect(async () => {
    const last = place;
    const number = await look();
    place = { number, top: number ? await topOf(page, number) : undefined };
    expect(number && place).toEqual(last);
  }).toPass({ intervals: [200] });
  return place;
}

/** Allows a few pixels of rounding error, since the browser scrolls by whole pixels. */
async function expectAt(page: Page, { number, top = 0 }: { number: number; top?: number }) {
  await readingPlace(page);
  expect(Math.abs((await topOf(page, number))! - top)).toBeLessThan(4);
}

test.beforeEach(({ backend }) => backend.reset('longChat'));

test('fetches one page for the first frame, and renders a message in the next on both sides', async ({
  page,
  browser,
  backend,
}) => {
  test.slow();
  const other = await browser.newPage();
  await Promise.all([enter(page, members.reader), enter(other, members.moderator)]);
  expect((await openLongChat(other, backend, LONG, 5000)).fetched).toBeLessThanOrEqual(50);
  await button(other, 'Newest messages').click();
  await expect(numbered(other, 10_000)).toBeInViewport();
  expect((await openLongChat(page, backend, LONG)).fetched).toBe(25);
  await readingPlace(page);

  expect(await sendAcross(page, other, 'At once')).toMatchObject({
    own: { frames: 1 },
    other: { frames: 1, requests: [] },
  });
  await other.close();
});

test('loading older messages keeps the scroll position, and few rows are rendered', async ({ page, backend }) => {
  test.slow();
  await enterLong(page);
  for (const first of [9976, 9876, 9776]) {
    const answer = backend.hold('chat.loadMessages');
    await wheel(page, -20_000);
    await expect(page.getByLabel('Loading older messages')).toBeVisible();
    await wheel(page, -20_000);
    await expect(numbered(page, first)).toBeInViewport();
    const place = await readingPlace(page);
    answer();
    await expect(numbered(page, first - 1)).toBeAttached();
    await expectAt(page, place);
    expect(await bubbles(page).count()).toBeLessThanOrEqual(60);
  }
  await wheel(page, -50);
  await expect(page.getByTestId('floating-day')).toBeVisible();
});

test('older messages that the service refused for now are loaded a while later', async ({ page, backend }) => {
  await page.clock.install();
  backend.next('chat.loadMessages', { status: 429 });
  await enterLong(page);
  await wheel(page, -20_000);
  await expect.poll(() => backend.callsOf('chat.loadMessages')).toHaveLength(1);
  await expect(page.getByLabel('Loading older messages')).toBeHidden();
  await page.clock.fastForward(10_000);
  await expect(numbered(page, 9975)).toBeAttached();
});

test('new messages auto-scroll at the bottom, and show a button when scrolled up', async ({ page, backend }) => {
  const readUpTo = () => chatOf(backend, LONG).members.get(READER)!.read;
  await enterLong(page);
  const first = creatorSays(backend, LONG, 'First news');
  await expect(bubble(page, 'First news')).toBeInViewport({ ratio: 1 });
  await expect.poll(() => readUpTo() >= first.created_at).toBe(true);

  await wheel(page, -900);
  const place = await readingPlace(page);
  creatorSays(backend, LONG, 'Second news');
  const last = creatorSays(backend, LONG, 'Third news');
  await expect(button(page, '2 new messages')).toBeVisible();
  await expectAt(page, place);
  expect(readUpTo() < last.created_at).toBe(true);

  await button(page, '2 new messages').click();
  await expect(bubble(page, 'Third news')).toBeInViewport({ ratio: 1 });
  await expect.poll(() => readUpTo() >= last.created_at).toBe(true);
  await expect(button(page, 'Newest messages')).toBeHidden();
});

test('an empty chat scrolls with its first messages and marks them read', async ({ page, backend }) => {
  const chat = chatOf(backend, LONG);
  emptyChat(backend.state, chat);
  await enter(page, members.reader);
  await open(page, 'GroupChat', { channelID: LONG });
  await expect(composer(page)).toBeVisible();
  const said = Array.from({ length: 30 }, (_, index) => creatorSays(backend, LONG, `#${index + 1} of many`));
  await expect(numbered(page, 30)).toBeInViewport({ ratio: 1 });
  await expect.poll(() => chat.members.get(READER)!.read >= said.at(-1)!.created_at).toBe(true);
});

test('shows the messages above a long run of deleted ones', async ({ page, backend }) => {
  for (const message of chatOf(backend, LONG).messages.slice(-60)) Object.assign(message, DELETED);
  await enter(page, members.reader);
  await open(page, 'GroupChat', { channelID: LONG });
  await expect(numbered(page, 9940)).toBeInViewport({ ratio: 1 });
});

test('a chat opened from the list renders before the service responds', async ({ page }) => {
  await enter(page, members.reader);
  await page.getByRole('tab', { name: 'Chats' }).click();
  const row = page.getByText('The long talk').first();
  await expect(row).toBeVisible();
  await page.route('**/chat-service/*', () => {});
  await row.click();
  await expect(numbered(page, 10_000)).toBeInViewport();
});

test('after a lost connection, shows the newest message, or keeps the place when scrolled up', async ({
  page,
  backend,
}) => {
  await enterLong(page);
  function miss(first: number, last: number) {
    const mend = backend.chatSockets.cut();
    for (let number = first; number <= last; number++) creatorSays(backend, LONG, `#${number} meanwhile`);
    mend();
  }
  miss(10_001, 10_060);
  await expect(numbered(page, 10_060)).toBeInViewport({ timeout: 20_000 });

  await wheel(page, -900);
  const place = await readingPlace(page);
  miss(10_061, 11_000);
  await expect(button(page, '940 new messages')).toBeVisible({ timeout: 20_000 });
  await expectAt(page, place);
});

test('opens at a message, pages from there, and jumps to the newest on send', async ({ page, backend }) => {
  await enterLong(page, 5000);
  await expect(numbered(page, 5000).getByTestId('marked')).toBeVisible();
  await expect(async () => {
    await wheel(page, 500);
    await expect(numbered(page, 5045)).toBeAttached({ timeout: 100 });
  }).toPass({ intervals: [0] });
  expect((await readingPlace(page)).number).toBeLessThan(5060);

  await write(page, 'From the middle');
  await expect(bubble(page, 'From the middle').getByLabel('Sent')).toBeInViewport();
  await expect(numbered(page, 10_000)).toBeInViewport();
  creatorSays(backend, LONG, 'Welcome back');
  await expect(bubble(page, 'Welcome back')).toBeInViewport({ ratio: 1 });
});

test('loading the last page of newer messages keeps the scroll position', async ({ page, backend }) => {
  backend.next('chat.loadMessages', {});
  const answer = backend.hold('chat.loadMessages');
  await enterLong(page, 9963);
  await expect(async () => {
    await wheel(page, 20_000);
    await expect(numbered(page, 9975)).toBeInViewport({ ratio: 1, timeout: 100 });
  }).toPass();
  const place = await readingPlace(page);
  answer();
  await expect(numbered(page, 9976)).toBeAttached();
  await expectAt(page, place);
});

test('quotes and pins jump to their message; leaving the chat resets the position', async ({ page, backend }) => {
  const chat = chatOf(backend, LONG);
  changeMessage(backend.state, chat, chat.messages[99]!, { pinned_at: new Date().toISOString() });
  addMessage(backend.state, chat, READER, { text: 'Far', quoted_message_id: `${LONG}-7000` });
  addMessage(backend.state, chat, READER, { text: 'Near', quoted_message_id: `${LONG}-9985` });
  await enterLong(page);
  const marked = bubbles(page).filter({ has: page.getByTestId('marked') });

  await bubble(page, 'Near').getByText('#9985').click();
  await expect(marked.filter({ hasText: '#9985' })).toBeInViewport();
  await button(page, 'Newest messages').click();
  backend.next('chat.loadMessages', { status: 500 });
  await bubble(page, 'Far').getByText('#7000').click();
  await expect(page.getByText("This message can't be shown")).toBeVisible();
  await bubble(page, 'Far').getByText('#7000').click();
  await expect(numbered(page, 6999)).toBeInViewport();

  await page.getByRole('button', { name: /^Pinned Message/ }).click();
  await page.getByRole('button', { name: /^#100 / }).click();
  await expect(numbered(page, 100)).toBeInViewport({ ratio: 1 });
  await expect(composer(page)).toBeVisible();

  await button(page, 'Back').click();
  await open(page, 'GroupChat', { channelID: LONG });
  await expect(bubble(page, 'Near')).toBeInViewport();
});

test('returning from another screen keeps the scroll position and the draft', async ({ page, backend }) => {
  await enterLong(page);
  await composer(page).fill('Not yet');
  await wheel(page, -700);
  const place = await readingPlace(page);
  for (const route of ['Profile', 'GroupChatSettings', 'SendPoll']) {
    await open(page, route, { userID: 'member-moderator', channelID: LONG, source: 'Groups' });
    await expect(composer(page)).toBeHidden();
    creatorSays(backend, LONG, 'Meanwhile');
    const answer = backend.hold('chat.queryChannels');
    await button(page, 'Back').first().click();
    await expectAt(page, place);
    await expect(composer(page)).toHaveValue('Not yet');
    answer();
  }
  await expect(button(page, '3 new messages')).toBeVisible();

  await button(page, '3 new messages').click();
  await open(page, 'Profile', { userID: 'member-moderator' });
  await expect(composer(page)).toBeHidden();
  creatorSays(backend, LONG, 'The last word');
  await button(page, 'Back').click();
  await expect(bubble(page, 'The last word')).toBeInViewport({ ratio: 1 });
});
