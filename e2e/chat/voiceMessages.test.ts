import type { Locator, Page } from '@playwright/test';

import { changeMessage } from '../../sample-backend/chat/changes';
import type { SampleBackend } from '../../sample-backend/server';
import { button, expect, open, test } from '../app';
import { bubbles, chatOf } from '../helpers/conversation';
import { fill, hold, kinds, openChat } from '../helpers/messages';

const CHAT = 'group-free';

type Listening = { streams: MediaStream[] };

const microphone = (page: Page) => button(page, 'Record voice message');
const stop = (page: Page) => button(page, 'STOP RECORDING');
const isListening = (page: Page) =>
  page.evaluate(() => (window as never as Listening).streams.some(({ active }) => active));

const sentIn = (backend: SampleBackend) => chatOf(backend, CHAT).messages.slice(1);

test.beforeEach(async ({ page, backend, context }) => {
  fill(backend, CHAT, { text: 'Tell me' });
  await context.grantPermissions(['microphone']);
  await page.addInitScript(() => {
    const streams: MediaStream[] = ((window as never as Listening).streams = []);
    const { mediaDevices } = navigator;
    const ask = mediaDevices.getUserMedia.bind(mediaDevices);
    mediaDevices.getUserMedia = (wish) => ask(wish).then((stream) => (streams.push(stream), stream));
  });
});

async function record(page: Page) {
  await hold(microphone(page), stop(page));
  await expect(page.getByRole('timer')).not.toHaveText('00:00');
}

const goToBackground = (page: Page) =>
  page.evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden', configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  });

const comeBack = (page: Page) =>
  page.evaluate(() => {
    Reflect.deleteProperty(document, 'visibilityState');
    document.dispatchEvent(new Event('visibilitychange'));
  });

test('one voice message plays at a time, and resumes where it paused', async ({ page, backend }) => {
  const [, second] = fill(backend, CHAT, kinds.voice, kinds.voice);
  await openChat(page, CHAT);
  const [a, b] = [bubbles(page).nth(0), bubbles(page).nth(1)];
  const press = (row: Locator, action: string) => row.getByRole('button', { name: `${action} voice message` }).click();
  const played = async (row: Locator) =>
    Number(await row.getByRole('progressbar', { name: 'Played' }).getAttribute('aria-valuenow'));

  await press(a, 'Play');
  await expect.poll(() => played(a)).toBeGreaterThan(0);
  await press(b, 'Play');
  await expect.poll(() => played(b)).toBeGreaterThan(9);
  expect(await played(a)).toBe(0);

  await press(b, 'Pause');
  const pausedAt = await played(b);
  changeMessage(backend.state, chatOf(backend, CHAT), second!, { reactions: [{ type: 'wow', user_id: 'somebody' }] });
  await expect(b.getByRole('checkbox', { name: 'Wow, 1' })).toBeVisible();
  await press(b, 'Play');
  expect(await played(b)).toBeGreaterThanOrEqual(pausedAt);
  await expect.poll(() => played(b)).toBeGreaterThan(pausedAt);

  await open(page, 'NotificationCenter');
  await expect(bubbles(page)).toHaveCount(0);
  await page.goBack();
  await expect(button(page, 'Play voice message')).toHaveCount(2);
  expect(await played(b)).toBe(0);
});

test('a tap shows a hint, a hold records; a failed send is retried without duplicates', async ({ page, backend }) => {
  await openChat(page, CHAT);
  await microphone(page).click();
  await expect(page.getByText('Keep holding mic button to record voice message')).toBeVisible();
  expect(await isListening(page)).toBe(false);

  await record(page);
  await page.route('**/chat-service/**', (route) => route.abort());
  await stop(page).click();
  await expect(page.getByText('Not sent')).toBeVisible();
  expect(await isListening(page)).toBe(false);

  await page.unrouteAll();
  const refuse = backend.hold('chat.sendMessage', { status: 500 });
  await button(page, 'Try again').click();
  await expect(page.getByLabel('Loading voice message')).toBeVisible();
  refuse();
  await button(page, 'Try again').click();
  await expect(bubbles(page).getByRole('img', { name: 'Sent' })).toBeVisible();

  await expect(bubbles(page)).toHaveCount(2);
  expect(backend.callsOf('chat.sendFile')).toHaveLength(1);
  const voice = {
    type: 'voice-message',
    file_size: 200,
    mime_type: 'audio/mp4',
    title: expect.stringMatching(/^[0-9a-z]+\.mp4$/),
  };
  expect(sentIn(backend)).toMatchObject([
    {
      attachments: [
        { ...voice, asset_url: expect.stringMatching(/test\.mp4$/), audio_length: expect.stringMatching(/^00:\d\d$/) },
      ],
    },
  ]);
  expect(sentIn(backend)[0]).not.toHaveProperty('community_id', expect.anything());
  await button(page, 'Play voice message').click();
  await expect(button(page, 'Pause voice message')).toBeVisible();
});

for (const [way, leave] of Object.entries({
  'another screen': (page: Page) => open(page, 'NotificationCenter'),
  'another chat': (page: Page) => open(page, 'GroupChat', { channelID: 'group-1' }),
  'a notification pressed in the background': async (page: Page) => {
    await goToBackground(page);
    await expect.poll(() => isListening(page)).toBe(false);
    await comeBack(page);
    await open(page, 'NotificationCenter');
  },
})) {
  test(`${way} stops the microphone and keeps the recording unsent`, async ({ page, backend }) => {
    await openChat(page, CHAT);
    await record(page);
    await leave(page);
    await expect(stop(page)).toBeHidden();
    await expect.poll(() => isListening(page)).toBe(false);

    await open(page, 'GroupChat', { channelID: CHAT });
    await expect(page.getByText('Not sent').filter({ visible: true })).toBeVisible();
    expect(backend.callsOf('chat.sendFile')).toHaveLength(0);
    await button(page, 'Delete').click();
    await expect(bubbles(page)).toHaveCount(1);
  });
}

test('backgrounding stops the microphone and keeps the recording, which the panel can send', async ({
  page,
  backend,
}) => {
  await openChat(page, CHAT);
  await record(page);
  await goToBackground(page);
  await expect.poll(() => isListening(page)).toBe(false);
  await expect(page.getByText('Not sent')).toBeVisible();
  await comeBack(page);
  expect(backend.callsOf('chat.sendFile')).toHaveLength(0);
  await stop(page).click();
  await expect.poll(() => sentIn(backend)).toHaveLength(1);
  await expect(stop(page)).toBeHidden();
  await expect(bubbles(page)).toHaveCount(2);
});

test('a recording that is cut off in the background is sent on the return', async ({ page, backend }) => {
  await openChat(page, CHAT);
  await record(page);
  const cutOff = backend.hold('chat.sendFile', { status: 503 });
  await stop(page).click();
  await expect.poll(() => backend.callsOf('chat.sendFile')).toHaveLength(1);
  await goToBackground(page);
  const failure = page.waitForResponse(/sendFile/);
  cutOff();
  await failure;
  await comeBack(page);
  await expect(bubbles(page).getByRole('img', { name: 'Sent' })).toBeVisible();
  expect(sentIn(backend)).toHaveLength(1);
});

test('the recording is sent automatically at ten minutes', async ({ page, backend }) => {
  await page.clock.install();
  await openChat(page, CHAT);
  await record(page);
  await page.clock.setSystemTime(Date.now() + 11 * 60_000);
  await expect.poll(() => sentIn(backend)).toMatchObject([{ attachments: [{ audio_length: '10:00' }] }]);
  await expect(stop(page)).toBeHidden();
});
