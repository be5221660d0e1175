import dayjs from 'dayjs';

import type { PickerFieldProps } from './PickerField';

export type DateMode = 'date' | 'time' | 'datetime';

export type DateFieldProps = PickerFieldProps & {
  /** "date" by default. */
  mode?: DateMode;
  value: Date | null | undefined;
  /** In local time. A date keeps the previous value's time (else midnight), a time its day (else today). */
  onChange: (value: Date) => void;
  /** In "date" mode its whole day is allowed; "time" mode ignores it. Check again on submit, since time passes. */
  earliest?: Date;
  /** A dayjs format for the displayed value. */
  format?: string;
};

const formats = { date: 'D MMM YYYY', time: 'h:mm A', datetime: 'D MMM YYYY, h:mm A' };

type Rules = Pick<DateFieldProps, 'mode' | 'value' | 'earliest' | 'format'>;

export const dateIcon = (mode?: DateMode) => (mode === 'time' ? 'time-outline' : 'calendar-outline');

export const dateText = ({ mode = 'date', value, format = formats[mode] }: Rules) =>
  value ? dayjs(value).format(format) : undefined;

export const atTimeOfDay = (day: Date, time?: Date | null) =>
  new Date(day.getFullYear(), day.getMonth(), day.getDate(), time?.getHours() ?? 0, time?.getMinutes() ?? 0);

/** The field's next value. Enforces `earliest`, which Android's time picker and typed input don't. */
export function pickedValue(picked: Date, { mode = 'date', value, earliest }: Rules) {
  if (mode === 'time') return atTimeOfDay(value ?? new Date(), picked);
  const isTooEarly = (date: Date) => !!earliest && date < earliest;
  if (mode === 'date') return atTimeOfDay(isTooEarly(picked) ? earliest! : picked, value);
  const minute = atTimeOfDay(picked, picked);
  return isTooEarly(minute) ? new Date(Math.ceil(earliest!.getTime() / 60_000) * 60_000) : minute;
}
