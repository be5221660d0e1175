import type { Page } from '@playwright/test';

import { button, enter, members, open } from '../../e2e/app';
import { openLongChat, sendAcross } from '../../e2e/helpers/chatMeasure';
import { bubbles } from '../../e2e/helpers/conversation';
import { watchFrames, wheel } from '../../e2e/helpers/measure';
import { chatTokenOf } from '../../sample-backend/chat/sockets';
import { inTurns, type Subject } from '../frame';

const STEP = 1500;

/** The baseline: a minimal page that sends and shows a message over the same service. */
async function openBareChat(page: Page, userId: string) {
  await page.goto('/metadata.json');
  await page.setContent('<input aria-label="Message"><button>Send</button><div data-testid="messages"></div>');
  await page.evaluate(
    ([id, token]) =>
      new Promise((ready) => {
        const show = (text: string) => {
          const row = Object.assign(document.createElement('p'), { textContent: text });
          row.dataset.testid = 'message';
          document.querySelector('div')!.replaceChildren(row);
        };
        document.querySelector('button')!.onclick = () => {
          const text = document.querySelector('input')!.value;
          show(text);
          const body = JSON.stringify({ cid: 'Groups:group-short', message: { id: text, text } });
          void fetch('/chat-service/sendMessage', { method: 'POST', headers: { Authorization: token }, body });
        };
        const socket = new WebSocket(`ws://${location.host}/chat-service/events`);
        socket.onopen = () => socket.send(JSON.stringify({ userId: id, token }));
        socket.onmessage = ({ data }) => {
          const { own, event } = JSON.parse(data);
          if (own) ready(undefined);
          if (event?.name === 'message.added' && event.channel.id === 'group-short') show(event.message.text);
        };
      }),
    [userId, chatTokenOf(userId)] as const,
  );
}

async function scrollUntil(page: Page, step: number, hasArrived: (numbers: number[]) => boolean) {
  const numbers = async () => (await bubbles(page).allTextContents()).map((text) => Number(/#(\d+)/.exec(text)?.[1]));
  while (!hasArrived(await numbers())) await wheel(page, step);
}

const chat: Subject = async ({ backend, newPage }) => {
  backend.reset('longChat');
  const page = await newPage();
  await enter(page, members.reader);

  // Each run starts with a connected client, the screen's code loaded, and nothing cached for this chat.
  const opening = (channelID: string, at?: number) => async () => {
    await page.goto('/');
    await page.getByTestId('feed-row').first().waitFor();
    await open(page, 'GroupChat', { channelID: 'group-2' });
    await bubbles(page).last().waitFor();
    await button(page, 'Back').click();
    return openLongChat(page, backend, channelID, at);
  };
  const [short = [], middle = [], newest = []] = await inTurns(
    opening('group-short'),
    opening('group-long', 5000),
    opening('group-long'),
  );

  const seen = await watchFrames(page, 'message');
  await scrollUntil(page, -STEP, (numbers) => numbers.some((number) => number <= 8000));
  await scrollUntil(page, STEP, (numbers) => numbers.includes(10_000));
  const { mostRows } = await seen();
  await wheel(page, STEP);

  const [other, bareSender, bareReceiver] = [await newPage(), await newPage(), await newPage()];
  await enter(other, members.moderator);
  await openLongChat(other, backend, 'group-long');
  await openBareChat(bareSender, 'member-reader');
  await openBareChat(bareReceiver, 'member-moderator');
  let count = 0;
  const [sent = [], bare = []] = await inTurns(
    () => sendAcross(page, other, `Message ${++count}.`),
    () => sendAcross(bareSender, bareReceiver, `Message ${++count}.`),
  );

  const times = (results: { time: number }[]) => results.map(({ time }) => time);
  return [
    {
      name: 'chat at the newest: 10,000 against 25',
      unit: 'ms',
      app: times(newest),
      against: times(short),
      atMost: 1.2,
    },
    {
      name: 'chat in the middle, against the newest',
      unit: 'ms',
      app: times(middle),
      against: times(newest),
      atMost: 1.5,
    },
    { name: 'messages fetched until then', app: newest.map(({ fetched }) => fetched), atMost: 25 },
    { name: 'messages fetched in the middle', app: middle.map(({ fetched }) => fetched), atMost: 50 },
    { name: 'message rows in the page', app: [mostRows], atMost: 60 },
    { name: 'frames to the own bubble', app: sent.map(({ own }) => own.frames), atMost: 1 },
    { name: "frames to the other's bubble", app: sent.map(({ other }) => other.frames), atMost: 1 },
    { name: "requests before the other's bubble", app: sent.map(({ other }) => other.requests.length), atMost: 0 },
    { name: 'the whole way, against a bare page', unit: 'ms', app: times(sent), against: times(bare) },
  ];
};

export default chat;
