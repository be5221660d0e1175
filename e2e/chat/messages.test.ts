import type { Locator, Page } from '@playwright/test';

import { changeData, changeMessage } from '../../sample-backend/chat/changes';
import { button, enter, expect, members, open, screensOf, signIn, signOut, test } from '../app';
import { bubble, bubbles, chatOf, creatorSays, fromMenu, storedWith, write } from '../helpers/conversation';
import { fill, hold, kinds, openChat } from '../helpers/messages';

const REFUSED = { status: 500, body: { message: 'Not now' } };

const menu = (page: Page) => page.getByRole('menu', { name: 'Message options' });
const chip = (page: Page, name: string) => bubbles(page).getByRole('checkbox', { name });

async function expectMenu(page: Page, target: Locator, entries: string[]) {
  await hold(target, menu(page));
  await expect(menu(page).getByRole('checkbox')).toHaveCount(6);
  await expect(page.getByRole('menuitem')).toHaveText(entries.map((entry) => new RegExp(entry)));
  await page.goBack();
  await expect(menu(page)).toBeHidden();
}

test("a channel's member reacts, and copies only where the channel is public", async ({ page, backend, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  fill(backend, 'channel-public', { text: 'Buy low' }, kinds.notice);
  await openChat(page, 'channel-public');
  await expect(button(page, 'Market notes').last()).toBeVisible();
  await expectMenu(page, page.getByText('Buy low'), ['Copy Message']);
  await fromMenu(page, 'Buy low', 'Copy Message');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('Buy low');

  changeData(backend.state, chatOf(backend, 'channel-public'), { c_view: 'Private' });
  await expectMenu(page, page.getByText('Buy low'), []);
});

test("a moderator's menu depends on the message and its sender", async ({ page, backend }) => {
  const user_id = 'member-reader';
  fill(backend, 'channel-public', { text: 'Spam', user_id }, { text: 'Rules' }, { ...kinds.picture, user_id });
  await openChat(page, 'channel-public', members.moderator);
  await expectMenu(page, page.getByText('Spam'), ['Reply', 'Copy Message', 'Pin message', 'Delete message']);
  await expectMenu(page, page.getByText('Rules'), ['Reply', 'Copy Message', 'Pin message']);
  await expectMenu(page, button(page, 'Picture'), ['Reply', 'Delete message']);
});

test('pinning is optimistic and rolls back when rejected', async ({ page, backend }) => {
  fill(backend, 'group-free', { text: 'Spam' });
  await openChat(page, 'group-free', members.moderator);
  const banner = page.getByText('Pinned Message');
  const refusePin = backend.hold('chat.pinMessage', REFUSED);
  await fromMenu(page, 'Spam', 'Pin message');
  await expect(banner).toBeVisible();
  refusePin();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(banner).toBeHidden();
});

test('deleting is optimistic, unpins first, and rolls back when rejected', async ({ page, backend }) => {
  const pinned_at = new Date().toISOString();
  const [spam] = fill(backend, 'group-free', { text: 'Spam', user_id: 'member-reader', pinned_at }, { text: 'Rules' });
  await openChat(page, 'group-free', members.moderator);
  const refuseDeletion = backend.hold('chat.deleteMessage', REFUSED);
  await fromMenu(page, 'Spam', 'Delete message');
  await expect.poll(() => backend.callsOf('chat.deleteMessage')).toHaveLength(1);
  expect(spam!.pinned_at).toBeFalsy();
  await expect(bubble(page, 'Spam')).toHaveCount(0);
  refuseDeletion();
  await expect(page.getByText('Not now')).toBeVisible();

  // This time the request succeeds and only the response is lost.
  const loseAnswer = backend.hold('chat.deleteMessage', { status: 500, body: { message: 'Lost' }, isDone: true });
  await fromMenu(page, 'Spam', 'Delete message');
  await expect.poll(() => spam!.type).toBe('deleted');
  creatorSays(backend, 'group-free', 'Better');
  await expect(bubble(page, 'Better')).toBeVisible();
  loseAnswer();
  await expect(page.getByText('Lost')).toBeVisible();
  await expect(page.getByText('Spam')).toHaveCount(0);
  await expect(bubbles(page)).toHaveCount(2);
});

for (const id of ['channel-public', 'group-free', 'direct-creator']) {
  test(`${id}: a reaction is optimistic, rolls back when rejected, and can be removed`, async ({ page, backend }) => {
    const [message] = fill(backend, id, { text: 'Good news', reactions: [{ type: 'like', user_id: 'somebody' }] });
    await openChat(page, id);
    const refuse = backend.hold('chat.sendReaction', REFUSED);
    await chip(page, 'Like, 1').click();
    await expect(chip(page, 'Like, 2')).toBeChecked();
    refuse();
    await expect(page.getByText('Not now')).toBeVisible();
    await expect(chip(page, 'Like, 1')).not.toBeChecked();

    // The second press happens while the first request is in flight.
    const answer = backend.hold('chat.sendReaction');
    await hold(page.getByText('Good news'), menu(page));
    await menu(page).getByRole('checkbox', { name: 'Love' }).click();
    await chip(page, 'Love, 1').click();
    answer();
    await expect.poll(() => backend.callsOf('chat.deleteReaction')).toHaveLength(1);
    await expect.poll(() => message!.reactions).toHaveLength(1);
    await expect(chip(page, 'Love')).toHaveCount(0);
  });
}

test('a vote counts once the service accepts it, and only for its voter', async ({ page, backend }) => {
  const [poll] = fill(backend, 'group-free', kinds.poll);
  poll!.reactions.pop();
  await openChat(page, 'group-free');
  const option = (name: string) => page.getByRole('radio', { name });
  const stored = () => page.evaluate(() => localStorage.getItem('app/votedPolls'));

  const refuse = backend.hold('chat.sendReaction', REFUSED);
  await option('Saving taxes').click();
  await expect(option('Index funds')).toBeDisabled();
  refuse();
  await expect(page.getByText('Not now')).toBeVisible();
  expect(await stored()).toBeNull();

  await option('Saving taxes').click();
  await expect(bubbles(page)).toContainText(/63%Index funds37%Saving taxes.*8 votes/);
  expect(backend.callsOf('chat.sendReaction').map(({ body }) => body)).toMatchObject([
    { type: 'option2' },
    { type: 'option2' },
  ]);
  await expect.poll(stored).toBe(JSON.stringify({ ids: [`member-reader_${poll!.id}`] }));

  await fromMenu(page, 'Anonymous Poll', 'Retract Vote');
  await expect.poll(stored).toBe(JSON.stringify({ ids: [] }));
  await expect.poll(() => poll!.reactions).toHaveLength(7);
  await option('Index funds').click();
  await expect(bubbles(page)).toContainText(/75%Index funds.*25%Saving taxes.*8 votes/);
  await expect.poll(stored).toContain(poll!.id);

  const record = (await stored())!;
  await page.goBack();
  await signOut(page);
  await signIn(page, members.moderator);
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  await page.evaluate((ids) => localStorage.setItem('app/votedPolls', ids), record);
  await open(page, 'GroupChat', { channelID: 'group-free' });
  await expect(option('Saving taxes')).toBeEnabled();
});

test('a locked card opens its message, and a deleted one leaves no trace', async ({ page, backend }) => {
  fill(backend, 'group-free', kinds.locked, { ...kinds.deleted, user_id: 'member-moderator' });
  await openChat(page, 'group-free');
  await expect(bubbles(page)).toHaveCount(1);
  await expect(button(page, 'Meera Joshi')).toHaveCount(0);
  await button(page, 'Click 👆 to unlock').click();
  expect((await screensOf(page)).at(-1)).toEqual({
    name: 'SingleLockedMessage',
    params: { messageID: 'locked-picks' },
  });
});

test('on iOS a locked card opens its web page, or shows an error', async ({ page, backend }) => {
  await page.addInitScript(() => localStorage.setItem('developer.os', 'ios'));
  const [card] = fill(backend, 'group-free', { ...kinds.locked, urlToSet: '/media/picture.jpg' });
  fill(backend, 'direct-creator', kinds.locked);
  await openChat(page, 'group-free');
  const unlock = button(page, 'Click 👆 to unlock');
  const change = async (text: string, urlToSet?: string) => {
    changeMessage(backend.state, chatOf(backend, 'group-free'), card!, { text, urlToSet });
    await expect(bubble(page, text)).toBeVisible();
  };

  const opened = page.waitForEvent('popup');
  await unlock.click();
  await expect(await opened).toHaveURL(/picture\.jpg$/);
  await (await opened).close();

  for (const [text, urlToSet] of [
    ['Pay me', 'upi://pay?pa=stranger'],
    ['Sign in again', 'https://stranger.example/community.example'],
  ] as const) {
    await change(text, urlToSet);
    await unlock.click();
    await expect(page.getByText("This page can't be opened.")).toBeVisible();
  }
  expect(page.context().pages()).toHaveLength(1);

  await change('No page');
  await unlock.click();
  const why = 'This message can only be viewed on android devices or web browsers';
  await expect(page.getByText(`Locked message is sent to the group. ${why}`)).toBeVisible();
  await button(page, 'OK').click();

  await open(page, 'DirectChat', { channelID: 'direct-creator' });
  await expect(bubbles(page)).toHaveText(`🔔🔔 Locked message is sent to the chat. ${why}`);
});

test('pictures reserve their space before loading, and open in the viewer', async ({ page, backend }) => {
  fill(backend, 'group-free', kinds.picture, kinds.pictures);
  let load = () => {};
  const allowed = new Promise<void>((done) => (load = done));
  await page.route('**/media/picture*', (route) => allowed.then(() => route.continue()));
  await openChat(page, 'group-free');
  const heights = () => bubbles(page).evaluateAll((rows) => rows.map((row) => row.clientHeight));
  await expect(bubbles(page)).toHaveCount(2);
  const before = await heights();
  load();
  await expect(button(page, 'Picture').locator('img')).toHaveJSProperty('naturalWidth', 960);
  expect(await heights()).toEqual(before);

  await expect(button(page, 'Picture 4 of 5')).toContainText('+1');
  await button(page, 'Picture 4 of 5').click();
  await expect(page.getByRole('dialog', { name: 'Pictures' })).toContainText('4 / 5');
});

test('video and audio play inline, one at a time; files and names open', async ({ page, backend }) => {
  fill(backend, 'group-free', kinds.file, kinds.sound, kinds.video);
  await openChat(page, 'group-free');
  await button(page, 'Play Morning call.mp3').click();
  await expect(button(page, 'Pause Morning call.mp3')).toBeVisible();
  await button(page, 'Play video').click();
  await expect(bubbles(page).locator('video')).toHaveJSProperty('paused', false);
  await button(page, 'Play Morning call.mp3').click();
  await expect(bubbles(page).locator('video')).toHaveJSProperty('paused', true);

  const asked = page.context().waitForEvent('request', (request) => request.url().endsWith('/media/document.pdf'));
  await button(page, 'Open Checklist.pdf').click();
  await asked;

  await button(page, 'Ishaan Dravenholt').click();
  const userID = backend.state.community.createdBy;
  expect((await screensOf(page)).at(-1)).toEqual({ name: 'Profile', params: { userID } });
});

test('an old message found by search accepts reactions too', async ({ page, backend }) => {
  chatOf(backend, 'group-free').messages[13]!.text = 'Xylophone';
  await enter(page, members.reader);
  await open(page, 'GroupChat', { channelID: 'group-free', isInterestBased: true });
  await expect(bubbles(page).last()).toBeVisible();
  await page.getByRole('button', { name: 'Search' }).click();
  await page.keyboard.type('xylo');
  await hold(bubble(page, 'Xylophone').getByText('Xylophone'), menu(page));
  await menu(page).getByRole('checkbox', { name: 'Clap' }).click();
  await expect(chip(page, 'Clap, 1')).toBeChecked();
});

test("a blocked message keeps the member's own text, which can be reworded", async ({ page, backend }) => {
  const notice = 'Message was blocked by moderation policies';
  fill(backend, 'group-free', { text: 'Rules' });
  await openChat(page, 'group-free');
  await page.route('**/chat-service/sendMessage', (route) => {
    const { cid, message } = route.request().postDataJSON();
    return route.fulfill({ json: { ...message, cid, type: 'error', text: notice, attachments: [] } });
  });
  await write(page, 'Buy this now');
  const blocked = bubble(page, 'Buy this now');
  await expect(blocked).toContainText(`Not sent: ${notice}`);
  await page.unroute('**/chat-service/sendMessage');
  await button(blocked, 'Try again').click();
  await expect(blocked.getByLabel('Sent')).toBeVisible();
  expect(storedWith(backend, 'group-free', notice)).toEqual([]);
});

test('a visitor is asked to join before voting or reacting', async ({ page, backend }) => {
  fill(backend, 'group-open', kinds.poll, { text: 'Welcome', reactions: [{ type: 'like', user_id: 'somebody' }] });
  await openChat(page, 'group-open');
  await page.getByRole('radio').first().click();
  await expect(page.getByText('Join the group to vote')).toBeVisible();
  await chip(page, 'Like, 1').click();
  await expect(page.getByText('Join the group to react')).toBeVisible();
  await expect(chip(page, 'Like, 1')).not.toBeChecked();
  expect(backend.callsOf('chat.sendReaction')).toEqual([]);
});

test('answers in a support group come from the community', async ({ page, backend }) => {
  fill(backend, 'group-support', { text: 'How can we help?' });
  await openChat(page, 'group-support');
  await expect(bubble(page, 'How can we help?')).toContainText(backend.state.community.name);
});
