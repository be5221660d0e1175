import { sentText } from './sentText';

const now = new Date(2025, 2, 10, 0, 30).getTime();

test.each([
  [11, false, '12:05 AM'],
  [10, false, '12:05 AM'],
  [9, true, '09/03'],
  [4, true, '04/03'],
  [3, false, '03/03/2025'],
  [3, true, '03/03/2025 12:05 AM'],
])('on the 10th, a message from day %i (oldWithTime: %p) is formatted as %s', (day, oldWithTime, text) => {
  expect(sentText(new Date(2025, 2, day, 0, 5).toISOString(), now, oldWithTime)).toBe(text);
});
