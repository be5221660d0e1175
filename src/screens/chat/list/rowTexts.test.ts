import { sizeText, unreadText } from '@/features/chats/countText';
import type { Message } from '@/platform/chat/client';

import { previewOf, timeText } from './rowTexts';

const message = (more: Partial<Message>) =>
  ({ type: 'regular', user: { id: 'meera', name: 'Meera' }, text: '', attachments: [], ...more }) as Message;

test.each<[Partial<Message>, string, string]>([
  [{ text: 'Two\n\nlines' }, 'Meera: ', 'Two lines'],
  [{ text: 'Hi', user: { id: 'me' } }, 'You: ', 'Hi'],
  [{ text: 'Hi', user: { id: 'nameless' } }, 'Someone: ', 'Hi'],
  [{ attachments: [{ type: 'image' }, { type: 'video' }] }, 'Meera: ', 'Photo'],
  [{ attachments: [{ type: 'video', title: 'a.mp4' }] }, 'Meera: ', 'Video'],
  [{ attachments: [{ type: 'file', title: 'Plan.pdf' }] }, 'Meera: ', 'Plan.pdf'],
  [{ attachments: [{ type: 'voice-message', title: 'x.mp4' }] }, '', 'Voice Message'],
  [{ text: 'Which?', attachments: [{ type: 'poll' }] }, '', 'Poll'],
  [{ text: 'Welcome', systembroadcastmessage: true }, '', 'Welcome'],
  [{ text: 'Oops', type: 'deleted' }, '', ''],
])('the last message %j is previewed as "%s%s"', (more, sender, text) => {
  const place = { viewerId: 'me', isOfficial: true };
  expect(previewOf(message(more), { ...place, chatType: 'Groups' })).toMatchObject({ sender, text });
  expect(previewOf(message(more), { ...place, chatType: 'messaging' })).toMatchObject({ sender: '', text });
});

test("a member's notice is previewed with its sender", () => {
  const notice = message({ text: 'Pay here', systembroadcastmessage: true });
  expect(previewOf(notice, { chatType: 'Groups', isOfficial: false }).sender).toBe('Meera: ');
});

test.each([
  ['2025-03-08 23:59', '08/03/2025'],
  ['2025-03-09 00:00', '12:00 AM'],
  ['2025-03-10 00:01', '12:01 AM'],
  [undefined, ''],
])('on the evening of 9 March, a message of %s has the time "%s"', (time, text) => {
  expect(timeText(time, new Date(2025, 2, 9, 20).getTime())).toBe(text);
});

test('formats counts', () => {
  expect([99, 100].map(unreadText)).toEqual(['99', '99+']);
  expect([sizeText(1), sizeText(1500, 'Subscriber')]).toEqual(['1 Member', '1.50k Subscribers']);
});
