import { type DateMode, pickedValue } from './dateValue';

const at = (text?: string) => (text ? new Date(`2031-03-${text}`) : undefined);

test.each<[string, DateMode, picked: string, value: string | undefined, expected: string]>([
  ['a first date starts at midnight', 'date', '12T15:20', undefined, '12T00:00'],
  ['a date keeps the time', 'date', '12T00:00', '20T18:30', '12T18:30'],
  ['the earliest day is allowed as a whole', 'date', '10T00:00', undefined, '10T00:00'],
  ['an earlier date moves to the earliest day', 'date', '02T00:00', '20T18:30', '10T18:30'],
  ['a time keeps the day and has no lower limit', 'time', '25T08:05:40', '10T18:30', '10T08:05'],
  ['seconds are dropped', 'datetime', '12T15:20:45', undefined, '12T15:20'],
  ['an earlier time moves to the next allowed minute', 'datetime', '10T09:30:50', undefined, '10T09:31'],
])('%s', (_title, mode, picked, value, expected) => {
  expect(pickedValue(at(picked)!, { mode, value: at(value), earliest: at('10T09:30:20') })).toEqual(at(expected));
});
