import dayjs from 'dayjs';

import { parseTime } from '@/lib/format/time';
import type { Message } from '@/platform/chat/client';

import { drawnAs } from '../messages/drawing';

/** A message row or, without `message`, the date label for `time`. */
export type Row = { key: string; time: string; message?: Message; startsRun?: boolean; endsRun?: boolean };

const days = new WeakMap<Message, string>();

function dayOf(message: Message) {
  const day = days.get(message) ?? new Date(message.created_at).toDateString();
  days.set(message, day);
  return day;
}

/** Includes a member's message that poses as a notice: it gets a run of its own, which shows the sender. */
const isNotice = (message: Message) => drawnAs(message, true) === 'notice';

const areOneRun = (a?: Message, b?: Message) =>
  !!a && !!b && a.user.id === b.user.id && dayOf(a) === dayOf(b) && !isNotice(a) && !isNotice(b);

/**
 * Existing rows must keep their height when older messages are prepended. So the first message gets a date label only
 * at the start of the chat, and messages that were once first (`formerFirsts`) still start a run.
 */
export function rowsOf(messages: Message[], atOldest: boolean, formerFirsts: string[] = []) {
  const shown = messages.filter(({ type }) => type !== 'deleted');
  return shown.flatMap((message, index): Row[] => {
    const [before, after] = [shown[index - 1], shown[index + 1]];
    const { id, created_at: time } = message;
    const startsRun = !areOneRun(before, message) || formerFirsts.includes(id);
    const row = { key: id, time, message, startsRun, endsRun: !areOneRun(message, after) };
    return (before ? dayOf(before) !== dayOf(message) : atOldest) ? [{ key: `day/${id}`, time }, row] : [row];
  });
}

export const areRowsEqual = (a: Row, b: Row) =>
  a.message === b.message && a.time === b.time && a.startsRun === b.startsRun && a.endsRun === b.endsRun;

/** A message's row index. For a deleted message, the index of the next message's row. */
export function indexOfMessage(rows: Row[], messages: Message[], id: string) {
  const from = messages.findIndex((message) => message.id === id);
  const shown = messages.find(({ type }, index) => index >= from && type !== 'deleted');
  return rows.findIndex(({ key }) => key === shown?.id);
}

export function dayText(time: string, now: number) {
  const day = parseTime(time);
  if (!day) return '';
  const ago = dayjs(now).startOf('day').diff(day.startOf('day'), 'day');
  // With a slow clock, a new message can seem to lie ahead.
  if (ago <= 0) return 'Today';
  if (ago === 1) return 'Yesterday';
  if (ago < 7) return day.format('dddd');
  return day.format(day.isSame(now, 'year') ? 'D MMMM' : 'D MMMM YYYY');
}
