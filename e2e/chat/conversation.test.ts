import type { Page } from '@playwright/test';

import { removeMembers } from '../../sample-backend/chat/changes';
import { button, chatRow, enter, expect, members, namesOf, open, pickFile, signIn, signOut, test } from '../app';
import { bubble, bubbles, chatOf, composer, creatorSays, fromMenu, storedWith, write } from '../helpers/conversation';

const READER = 'member-reader';

const kinds = [
  { kind: 'channel', route: 'ChannelChat', channelID: 'channel-public', channelType: 'BroadcastChannel' },
  { kind: 'group', route: 'GroupChat', channelID: 'group-free', channelType: 'Groups' },
  { kind: 'chat', route: 'DirectChat', channelID: 'direct-moderator', channelType: 'messaging' },
];

for (const { kind, route, channelID, channelType } of kinds) {
  const visit = (page: Page) => open(page, route, { channelID, channelType });

  test(`${kind}: messages, replies and edits reach the other member and are marked read`, async ({
    page,
    browser,
    backend,
  }) => {
    test.slow();
    const other = await browser.newPage();
    await Promise.all([enter(page, members.moderator), enter(other, members.reader)]);
    await Promise.all([visit(page), visit(other)]);
    await expect(bubbles(other).first()).toBeAttached();

    const answer = backend.hold('chat.sendMessage');
    await write(page, 'Good morning');
    await expect(bubble(page, 'Good morning').getByLabel('Sending')).toBeInViewport();
    await expect(composer(page)).toHaveValue('');
    answer();
    await expect(bubble(other, 'Good morning')).toBeInViewport();
    await expect(bubble(page, 'Good morning').getByLabel('Read', { exact: true })).toBeVisible();

    await composer(page).fill('Half a thought');
    await fromMenu(page, 'Good morning', 'Edit message');
    await expect(composer(page)).toHaveValue('Good morning');
    await write(page, 'Good evening');
    await expect(bubble(other, 'Good evening')).toContainText('(edited)');
    await expect(composer(page)).toHaveValue('Half a thought');

    await fromMenu(page, 'Good evening', 'Reply');
    await expect(composer(page)).toBeFocused();
    await composer(page).press('End');
    await composer(page).press('Shift+Enter');
    await composer(page).pressSequentially('and the rest');
    await composer(page).press('Enter');
    await expect(bubble(other, 'and the rest')).toContainText('Good evening');
    await expect(button(page, 'Cancel reply')).toBeHidden();
    expect(backend.callsOf('chat.sendMessage')[1]?.body).toMatchObject({
      message: {
        text: 'Half a thought\nand the rest',
        quoted_message_id: storedWith(backend, channelID, 'Good evening')[0]?.id,
        community_id: backend.state.community.id,
        account_id: expect.any(String),
      },
    });
    await other.close();
  });

  test(`${kind}: a failure never loses typed text`, async ({ page, backend }) => {
    await enter(page, members.moderator);
    await visit(page);
    await expect(composer(page)).toBeVisible();

    await page.context().setOffline(true);
    await write(page, 'From the train');
    await expect(bubble(page, 'From the train')).toContainText('Not sent');
    await page.context().setOffline(false);
    await button(page, 'Try again').click();
    await expect(bubble(page, 'From the train').getByLabel(/^(Sent|Read)$/)).toBeVisible();
    expect(storedWith(backend, channelID, 'From the train')).toHaveLength(1);

    const refuse = backend.hold('chat.updateMessage', { status: 403, body: { message: 'Too late for that' } });
    await fromMenu(page, 'From the train', 'Edit message');
    await write(page, 'From the bus');
    await expect(bubble(page, 'From the bus')).toBeVisible();
    refuse();
    await expect(page.getByText('Too late for that')).toBeVisible();
    await expect(bubble(page, 'From the train')).toBeVisible();
    await expect(composer(page)).toHaveValue('From the bus');
    await expect(page.getByText('Editing message')).toBeVisible();
  });

  test(`${kind}: offers retry and back when the service is unreachable`, async ({ page, backend }) => {
    const mend = backend.chatSockets.cut();
    await enter(page, members.reader);
    await visit(page);
    await expect(page.getByText(`Unable to load ${kind}. Please try later!`)).toBeVisible();
    await expect(button(page, 'Back')).toBeVisible();
    mend();
    await button(page, 'Try again').click();
    await expect(bubbles(page).last()).toBeVisible();
  });
}

/** Records whether any message is rendered from now on, however briefly. */
async function watchForMessages(page: Page) {
  const seen = await page.evaluateHandle(() => {
    const found = { any: false };
    const look = () => (found.any ||= !!document.querySelector('[data-testid=message]'));
    new MutationObserver(look).observe(document.body, { childList: true, subtree: true });
    return found;
  });
  return () => seen.evaluate(({ any }) => any);
}

test('a member who has not paid sees no messages, however the chat is opened', async ({ page, backend }) => {
  await enter(page, members.reader);
  const hasSeenMessages = await watchForMessages(page);
  for (const params of [
    { channelID: 'group-paid', channelType: 'Groups' },
    { channelID: 'group-paid' },
    { channelID: 'group-paid', channelType: 'GroupsPaid', messageId: 'group-paid-3' },
    { refID: 'group-paid', channelType: 'Groups', ref: 'friend' },
  ]) {
    await open(page, 'GroupChat', params);
    await expect(page.getByText('Group creator')).toBeVisible();
    for (const { text } of chatOf(backend, 'group-paid').messages) await expect(page.getByText(text)).toHaveCount(0);
    await button(page, 'Back').click();
  }
  expect(backend.callsOf('fetchGroupDetailsFromID').at(-1)?.body).toEqual({
    channelID: 'group-paid',
    shared_by_ref_code: 'friend',
  });

  await open(page, 'DirectChat', { channelID: 'direct-paid' });
  await expect(button(page, 'Start free trial')).toBeVisible();
  expect(await hasSeenMessages()).toBe(false);

  await open(page, 'ChannelChat', { channelID: 'channel-bought', channelType: 'BroadcastChannelPaid' });
  await expect(bubble(page, chatOf(backend, 'channel-bought').messages[0]!.text).first()).toBeAttached();
  removeMembers(backend.state, chatOf(backend, 'channel-bought'), [READER]);
  await expect(page.getByText('Channel creator')).toBeVisible();
  await expect(bubbles(page)).toHaveCount(0);
});

test('a chat sold in a package redirects visitors to its page', async ({ page }) => {
  await enter(page, members.reader);
  const inPackage = { is_part_of_ship: 'true', url_prefix: 'community.example/ship/', slug: 'all' };
  await open(page, 'GroupChat', { channelID: 'group-paid', channelType: 'GroupsPaid', ...inPackage });
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'CustomWebView']);
});

test('a visitor reads a free chat live, and gets the menu only after joining', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'GroupChat', { channelID: 'group-open', channelType: 'Groups', messageId: 'group-open-9' });
  await expect(page.getByTestId('marked')).toBeVisible();
  creatorSays(backend, 'group-open', 'For everybody');
  await page.getByText('For everybody').click({ button: 'right' });
  await button(page, 'JOIN').click();
  await button(page, 'OK').click();
  await expect(page.getByRole('menuitem')).toHaveCount(0);
  await fromMenu(page, 'For everybody', 'Reply');
  await expect(button(page, 'Cancel reply')).toBeVisible();
});

test("one chat's slow response does not affect the next chat", async ({ page, backend }) => {
  await enter(page, members.creator);
  const answer = backend.hold('fetchGroupDetailsFromRefCode');
  await open(page, 'GroupChat', { refID: 'group-free', channelType: 'Groups' });
  await expect.poll(() => backend.callsOf('fetchGroupDetailsFromRefCode')).toHaveLength(1);
  await open(page, 'GroupChat', { channelID: 'group-open', channelType: 'Groups' });
  await expect(composer(page)).toBeVisible();
  const late = page.waitForResponse((reply) => !!reply.request().postData()?.includes('"id":"group-free"'));
  answer();
  await late;

  await write(page, 'Still here');
  await expect.poll(() => storedWith(backend, 'group-open', 'Still here')).toHaveLength(1);
  await expect(page.getByText('Investors lounge')).toBeHidden();
  await button(page, 'Send a poll').click();
  expect(await page.evaluate('navigationRef.getCurrentRoute()')).toMatchObject({
    name: 'SendPoll',
    params: { channelID: 'group-open', channelType: 'Groups', to: 'Beginners', verified: false },
  });
});

test('a draft is kept per chat until sign-out', async ({ page }) => {
  const visit = (channelID: string) => open(page, 'GroupChat', { channelID });
  await enter(page, members.reader);
  await visit('group-free');
  await composer(page).fill('Between us');
  await visit('group-2');
  await expect(page.getByText('Small caps')).toBeVisible();
  await expect(composer(page)).toHaveValue('');
  await button(page, 'Back').click();
  await visit('group-free');
  await expect(composer(page)).toHaveValue('Between us');

  await button(page, 'Back').click();
  await signOut(page);
  await signIn(page, members.moderator);
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  await visit('group-free');
  await expect(composer(page)).toHaveValue('');
});

test('drafts and unsent messages outlive the app, until sign-out', async ({ page, context, backend }) => {
  const visit = (to: Page) => open(to, 'GroupChat', { channelID: 'group-free' });
  await enter(page, members.reader);
  await visit(page);
  backend.next('chat.sendMessage', { status: 503 });
  await write(page, 'From the train');
  await expect(bubble(page, 'From the train')).toContainText('Not sent');
  await button(page, 'Attach').click();
  await pickFile(page, 'Photo Library');
  await expect(page.getByTestId('upload')).toHaveCount(1);
  await expect(page.getByTestId('upload').getByRole('progressbar')).toHaveCount(0);
  await composer(page).fill('Half a thought');
  await expect.poll(() => page.evaluate<string>("localStorage.getItem('app/keptTexts')")).toContain('Half a thought');
  await page.close();

  const next = await context.newPage();
  await next.goto('/');
  await next.getByRole('tab', { name: 'Chats' }).click();
  await expect(chatRow(next, 'Investors lounge')).toContainText('Not sent: From the train');
  await visit(next);
  await expect(composer(next)).toHaveValue('Half a thought');
  await expect(next.getByTestId('upload').getByRole('img', { name: 'picture.jpg' })).toBeVisible();
  expect(backend.callsOf('chat.sendMessage')).toHaveLength(1);
  await button(next, 'Try again').click();
  await expect(bubble(next, 'From the train').getByLabel(/^(Sent|Read)$/)).toBeVisible();
  backend.next('chat.sendMessage', { status: 503 });
  await button(next, 'Send').click();
  await expect(bubble(next, 'Half a thought')).toContainText('Not sent');
  await composer(next).fill('Between us');

  await button(next, 'Back').click();
  await signOut(next);
  await expect(next.getByText("You have messages that weren't sent.")).toBeVisible();
  await button(next, 'Sign out').click();
  await signIn(next, members.moderator);
  await expect(next.getByRole('tab', { name: 'Profile' })).toBeVisible();
  await visit(next);
  await expect(bubble(next, 'From the train')).toBeVisible();
  await expect(bubble(next, 'Half a thought')).toHaveCount(0);
  await expect(composer(next)).toHaveValue('');
});

test('a direct chat is created once, greets once, and closes without a profile', async ({ page, backend }) => {
  await enter(page, members.moderator);
  const { chats } = backend.state.chat;
  const before = chats.size;
  await open(page, 'DirectChat', { userID: 'member-silent', wave: true });
  await expect(bubble(page, '👋').getByLabel('Sent')).toBeVisible();
  await open(page, 'Profile', { userID: 'member-silent' });
  await button(page, 'Back').click();
  await write(page, 'Hello');
  await expect(bubble(page, 'Hello').getByLabel('Sent')).toBeVisible();
  await expect(bubbles(page)).toHaveCount(2);
  expect(chats.size).toBe(before + 1);
  expect(backend.callsOf('checkDirectChatStatus')).toEqual([]);
  await button(page, 'Back').click();

  await open(page, 'DirectChat', { userID: backend.state.community.createdBy });
  await expect(page.getByText(`${backend.state.community.name} Support`)).toBeVisible();
  await expect(composer(page)).toBeVisible();
  await button(page, 'Back').click();

  backend.next('getUserProfileDetails', { status: 500 });
  await open(page, 'DirectChat', { userID: READER });
  await expect(page.getByText('Unable to load chat. Please try later!')).toBeVisible();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test('a direct chat still opens when the other member is gone', async ({ page, backend }) => {
  chatOf(backend, 'direct-silent').members.delete('member-silent');
  await enter(page, members.reader);
  await open(page, 'DirectChat', { channelID: 'direct-silent' });
  await expect(page.getByText('Someone')).toBeVisible();
  await expect(bubbles(page).last()).toBeVisible();
  expect(backend.callsOf('checkDirectChatStatus')).toEqual([]);
});

test('the back button closes the sheet first, then navigates home if the route says so', async ({ page }) => {
  await enter(page, members.reader);
  await open(page, 'NotificationCenter');
  await open(page, 'GroupChat', { channelID: 'group-free', overRideBackPress: true });
  await button(page, 'Attach').click();
  await expect(button(page, 'Photo Library')).toBeInViewport();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Photo Library')).toBeHidden();
  expect(await namesOf(page)).toContain('GroupChat');
  await page.keyboard.press('Escape');
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});
