import dayjs from 'dayjs';

import type { Message } from '@/platform/chat/client';

import { dayText, indexOfMessage, rowsOf } from './rows';

const said = (id: string, sender: string, time: string, more?: Partial<Message>) =>
  ({ id, type: 'regular', user: { id: sender }, created_at: dayjs(time).toISOString(), ...more }) as Message;

const messages = [
  said('a', 'asha', '2025-03-01 23:50'),
  said('gone', 'ravi', '2025-03-01 23:55', { type: 'deleted' }),
  said('b', 'asha', '2025-03-01 23:59'),
  said('c', 'asha', '2025-03-02 00:01'),
  said('notice', 'asha', '2025-03-02 00:02', { systembroadcastmessage: true }),
  said('d', 'asha', '2025-03-02 00:03'),
  said('alone', 'ravi', '2025-03-03 09:00', { type: 'deleted' }),
];

test('date changes and notices end a run; a deleted message adds no row or date label', () => {
  const drawn = rowsOf(messages, true).map(({ key, message, startsRun, endsRun }) =>
    message ? `${startsRun ? '(' : ''}${key}${endsRun ? ')' : ''}` : 'day',
  );
  expect(drawn.join(' ')).toBe('day (a b) day (c) (notice) (d)');
  expect(rowsOf(messages, false)[0]?.key).toBe('a');
});

test('a jump to a deleted message goes to the next row', () => {
  const rows = rowsOf(messages, true);
  expect(rows[indexOfMessage(rows, messages, 'gone')]?.key).toBe('b');
  expect(indexOfMessage(rows, messages, 'alone')).toBe(-1);
});

test.each([
  ['2025-03-11 00:01', 'Today'],
  ['2025-03-10 00:00', 'Today'],
  ['2025-03-09 23:59', 'Yesterday'],
  ['2025-03-04 12:00', 'Tuesday'],
  ['2025-03-03 12:00', '3 March'],
  ['2024-12-31 12:00', '31 December 2024'],
])('%s is labelled "%s"', (time, text) => expect(dayText(time, dayjs('2025-03-10 00:05').valueOf())).toBe(text));
