import { applyMondayToAll, editableSchedules, newSchedule, slotProblem, timeLabel, UNSET } from './scheduleRules';

const slotsOf = (text: string) =>
  text.split(' ').map((slot) => ({ from: slot.split('/')[0]!, to: slot.split('/')[1]! }));

const OVERLAP = 'Time overlaps with another slot';

test.each([
  ['0900/0900', ['"From" and "To" can not be same']],
  ['1500/1000', ['"From" time should be less than "To" time']],
  ['2200/0000', [undefined]],
  ['1000/1100 0900/1000', [undefined, undefined]],
  ['0900/1030 1000/1100 1500/1600', [OVERLAP, OVERLAP, OVERLAP]],
  ['2200/0000 2300/2345', [OVERLAP, OVERLAP]],
  ['0900/2000 1000/-2 -1/1200', [undefined, undefined, undefined]],
])('the slots %s', (text, problems) => {
  const slots = slotsOf(text);
  expect(slots.map((slot) => slotProblem(slot, slots))).toEqual(problems);
});

test('times use the 12-hour clock', () => {
  expect(['0000', '0915', '1200', '2345'].map(timeLabel)).toEqual(['12:00 AM', '09:15 AM', '12:00 PM', '11:45 PM']);
});

test("applying to all days copies Monday's complete slots without ids, and needs one", () => {
  const [monday, ...rest] = newSchedule('').days;
  const timings = [{ _id: 'a', from: '0900', to: '1000' }, UNSET];
  const days = applyMondayToAll([{ ...monday!, timings }, ...rest])!;
  expect(days.map(({ checked }) => checked)).toEqual(Array(7).fill(1));
  expect(days.map((day) => day.timings)).toEqual([timings, ...Array(6).fill(slotsOf('0900/1000'))]);
  expect(applyMondayToAll([{ ...monday!, timings: [UNSET] }, ...rest])).toBeUndefined();
});

test('loading fills days without slots and keeps unknown fields', () => {
  const stored = { name: 'A', owner: 'me', days: [{ day: 'Monday' as const, checked: 1 as const, timings: [] }] };
  expect(editableSchedules([stored])).toEqual([
    { ...stored, days: [{ day: 'Monday', checked: true, index: 0, timings: slotsOf('0900/2000') }] },
  ]);
  expect(editableSchedules([])).toEqual([]);
  expect(editableSchedules(undefined)).toEqual([newSchedule('Default')]);
});
