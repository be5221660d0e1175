import type { ProviderSchedule, ScheduleDay, TimeSlot } from '@/api/account/services';
import { twoDigits } from '@/lib/format/words';

import { isOn } from '../kinds';

/** A slot whose start and end aren't chosen yet. */
export const UNSET = { from: '-1', to: '-2' } as const;

const WEEK = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'] as const;

const defaultSlots = () => [{ from: '0900', to: '2000' }];

export const newSchedule = (name: string): ProviderSchedule => ({
  name,
  days: WEEK.map((day, index) => ({ day, checked: false, timings: defaultSlots(), index })),
});

/** Numbers the days and gives each a slot. Unknown fields are kept, since the schedule is saved back whole. */
export const editableSchedules = (stored: ProviderSchedule[] | undefined): ProviderSchedule[] =>
  stored?.map((schedule) => ({
    ...schedule,
    days: schedule.days.map((day, index) => ({
      ...day,
      index,
      checked: isOn(day.checked),
      timings: day.timings?.length ? day.timings : defaultSlots(),
    })),
  })) ?? [newSchedule('Default')];

/** "2015" becomes "08:15 PM". */
export function timeLabel(time: string) {
  const hour = Number(time.slice(0, 2));
  return `${twoDigits(hour % 12 || 12)}:${time.slice(2)} ${hour < 12 ? 'AM' : 'PM'}`;
}

const times = Array.from({ length: 96 }, (_, quarter) => {
  const value = twoDigits(Math.floor(quarter / 4)) + twoDigits((quarter % 4) * 15);
  return { value, label: timeLabel(value) };
});

export const timeOptions = {
  from: [{ value: UNSET.from, label: 'From' }, ...times],
  to: [{ value: UNSET.to, label: 'to' }, ...times],
};

const isSet = ({ from, to }: TimeSlot) => from !== UNSET.from && to !== UNSET.to;

const endOf = ({ to }: TimeSlot) => Number(to) || 2400;

function hasOverlap(slots: TimeSlot[]) {
  const byEnd = slots.filter(isSet).sort((a, b) => endOf(a) - endOf(b));
  return byEnd.some((slot, position) => position > 0 && endOf(byEnd[position - 1]!) > Number(slot.from));
}

/** A warning only: the schedule can be saved all the same. */
export function slotProblem(slot: TimeSlot, slotsOfDay: TimeSlot[]) {
  if (!isSet(slot)) return undefined;
  if (slot.from === slot.to) return '"From" and "To" can not be same';
  if (Number(slot.from) > endOf(slot)) return '"From" time should be less than "To" time';
  return hasOverlap(slotsOfDay) ? 'Time overlaps with another slot' : undefined;
}

/** Offers every day, with Monday's complete slots. Undefined if Monday has none. */
export function applyMondayToAll(days: ScheduleDay[]): ScheduleDay[] | undefined {
  const slots = days[0]?.timings.filter(isSet);
  if (!slots?.length) return undefined;
  return days.map((day, position) => ({
    ...day,
    checked: 1,
    timings: position ? slots.map(({ from, to }) => ({ from, to })) : day.timings,
  }));
}
