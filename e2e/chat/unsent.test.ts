import type { BrowserContext, Page } from '@playwright/test';

import { changeMessage, deleteChat, DELETED } from '../../sample-backend/chat/changes';
import { DAY } from '../../src/lib/units';
import { button, enter, expect, field, members, open, signOut, test } from '../app';
import { bubble, chatOf, composer, creatorSays, fromMenu, storedWith, write } from '../helpers/conversation';
import { save } from '../helpers/forms';
import { hold, openChat } from '../helpers/messages';

const READER = 'member-reader';

const keptTexts = (page: Page) => page.evaluate<string>("localStorage.getItem('app/keptTexts')");

/** Ends the app once `text` is on the device, which is written twice a second, and starts it again. */
async function restart(page: Page, context: BrowserContext, text: string) {
  await expect.poll(() => keptTexts(page)).toContain(text);
  await page.close();
  const next = await context.newPage();
  await next.goto('/');
  await expect(next.getByRole('tab', { name: 'Chats' })).toBeVisible();
  return next;
}

test('a message that the service refuses says why, and can be shortened', async ({ page, backend }) => {
  const long = 'Once upon a time '.repeat(300);
  await openChat(page, 'group-free');
  await write(page, long);
  const refused = bubble(page, 'Once upon a time');
  await expect(refused).toContainText('Not sent: The message is longer than 5000 characters.');
  await button(refused, 'Edit').click();
  await expect(composer(page)).toHaveValue(long);
  await write(page, 'Once');
  await expect(bubble(page, 'Once').getByLabel('Sent')).toBeVisible();
  await expect(refused).toHaveCount(0);
  expect(storedWith(backend, 'group-free', 'Once')).toHaveLength(1);
});

test('a message that arrived while the app ended is not called unsent', async ({ page, context, backend }) => {
  await openChat(page, 'group-free');
  backend.chatSockets.holdEvent('message.added', READER);
  backend.hold('chat.sendMessage', { isDone: true });
  await write(page, 'From the train');
  await expect.poll(() => storedWith(backend, 'group-free', 'From the train')).toHaveLength(1);
  // Further up than what the next run of the app loads.
  for (let count = 0; count < 80; count++) creatorSays(backend, 'group-free', `News ${count}`);
  const next = await restart(page, context, 'From the train');
  await open(next, 'GroupChat', { channelID: 'group-free' });
  await expect(bubble(next, 'News 79')).toBeVisible();
  await expect(next.getByText('Not sent')).toHaveCount(0);
  await expect(next.getByLabel('Sending')).toHaveCount(0);
});

test('a message that was being sent when the app ended is sent by its next run', async ({ page, context, backend }) => {
  await openChat(page, 'group-free');
  backend.hold('chat.sendMessage');
  await write(page, 'From the train');
  const next = await restart(page, context, '"status":"sending"');
  await expect.poll(() => storedWith(backend, 'group-free', 'From the train')).toHaveLength(1);
  await open(next, 'GroupChat', { channelID: 'group-free' });
  await expect(bubble(next, 'From the train').getByLabel('Sent')).toBeVisible();
});

test('a day later, its author decides whether it is sent', async ({ page, context, backend }) => {
  await openChat(page, 'group-free');
  backend.hold('chat.sendMessage');
  await write(page, 'From the train');
  await context.clock.setSystemTime(Date.now() + 2 * DAY);
  const next = await restart(page, context, '"status":"sending"');
  await open(next, 'GroupChat', { channelID: 'group-free' });
  await expect(bubble(next, 'From the train')).toContainText('Not sent');
  expect(storedWith(backend, 'group-free', 'From the train')).toHaveLength(0);
});

test('an edit that was being saved when the app ended is back', async ({ page, context, backend }) => {
  await openChat(page, 'group-free');
  await write(page, 'Good morning');
  await expect(bubble(page, 'Good morning').getByLabel('Sent')).toBeVisible();
  await fromMenu(page, 'Good morning', 'Edit message');
  backend.hold('chat.updateMessage');
  await write(page, 'Good evening');
  await expect(composer(page)).toHaveValue('');
  const next = await restart(page, context, 'Good evening');
  await open(next, 'GroupChat', { channelID: 'group-free' });
  await expect(composer(next)).toHaveValue('Good evening');
  await button(next, 'Send').click();
  await expect(bubble(next, 'Good evening')).toContainText('(edited)');
  await expect(composer(next)).toHaveValue('');
});

test('the edit of a message that was deleted meanwhile stays as a new message', async ({ page, backend }) => {
  await openChat(page, 'group-free');
  await write(page, 'Good morning');
  await expect(bubble(page, 'Good morning').getByLabel('Sent')).toBeVisible();
  await composer(page).fill('Half a thought');
  await fromMenu(page, 'Good morning', 'Edit message');
  await composer(page).fill('Good evening');
  const [kept] = storedWith(backend, 'group-free', 'Good morning');
  changeMessage(backend.state, chatOf(backend, 'group-free'), kept!, DELETED);
  await expect(bubble(page, 'Good morning')).toHaveCount(0);
  await button(page, 'Send').click();
  await expect(page.getByText('Editing message')).toBeHidden();
  await expect(composer(page)).toHaveValue('Half a thought\nGood evening');
  await button(page, 'Send').click();
  await expect.poll(() => storedWith(backend, 'group-free', 'Half a thought\nGood evening')).toHaveLength(1);
});

test('a poll that arrived while the app ended is not sent twice', async ({ page, context, backend }) => {
  const question = 'Which day suits you?';
  await enter(page, members.creator);
  await open(page, 'SendPoll', { channelID: 'group-free', channelType: 'Groups' });
  await field(page, 'Poll question').fill(question);
  await field(page, 'Option 1').fill('Mon');
  await field(page, 'Option 2').fill('Tue');
  backend.chatSockets.holdEvent('message.added', backend.state.community.createdBy);
  backend.hold('chat.sendMessage', { isDone: true });
  await save(page);
  await expect.poll(() => storedWith(backend, 'group-free', question)).toHaveLength(1);
  const next = await restart(page, context, question);
  await open(next, 'SendPoll', { channelID: 'group-free', channelType: 'Groups' });
  await expect(field(next, 'Poll question')).toHaveValue(question);
  await save(next);
  await expect(next.getByText('Poll created successfully!')).toBeVisible();
  expect(storedWith(backend, 'group-free', question)).toHaveLength(1);
});

test('a sign-out asks about no message that its member can no longer find', async ({ page, context, backend }) => {
  test.slow();
  await context.grantPermissions(['microphone']);
  await enter(page, members.reader);
  const ends = {
    'group-free': async () => {
      await button(page, 'More').click();
      await page.getByRole('menuitem', { name: 'Leave' }).click();
    },
    'group-walkers': () => deleteChat(backend.state, chatOf(backend, 'group-walkers')),
  };
  for (const [channelID, end] of Object.entries(ends)) {
    await open(page, 'GroupChat', { channelID });
    backend.next('chat.sendMessage', { status: 503 });
    await write(page, channelID);
    await expect(bubble(page, channelID)).toContainText('Not sent');
    await expect.poll(() => keptTexts(page)).toContain(`"text":"${channelID}"`);
    await end();
    await expect.poll(() => keptTexts(page)).not.toContain(`"text":"${channelID}"`);
  }
  await open(page, 'GroupChat', { channelID: 'group-1' });
  await hold(button(page, 'Record voice message'), button(page, 'STOP RECORDING'));
  await expect(page.getByRole('timer')).not.toHaveText('00:00');
  await open(page, 'NotificationCenter');
  // The recording is gone with the page.
  const next = await restart(page, context, 'voice-message');
  await signOut(next);
  await expect(next.getByPlaceholder('Enter number')).toBeVisible();
});
