import { attachmentOf, badgeOf, timeText } from './looks';

test.each([
  ['reacted', 'heart'],
  ['aggregated', 'people'],
  ['comment_reported', 'flag'],
  ['followed', undefined],
  [undefined, undefined],
])('the badge of %s', (type, icon) => {
  expect(badgeOf(type ? { type } : undefined)?.icon).toBe(icon);
});

const icon = 'https://x.example/a.jpg';

test.each([
  ['text', {}],
  ['qna', { sign: 'help-circle-outline' }],
  ['Poll', { sign: 'stats-chart-outline' }],
  ['LOCKED_MESSAGE', { sign: 'lock-closed-outline' }],
  ['locked_message', { picture: icon }],
  ['video', { picture: icon }],
])('the picture of %s', (type, picture) => {
  expect(attachmentOf({ type, icon })).toEqual(picture);
});

test('a time within the last second is shown as "Just Now"', () => {
  const time = new Date(2024, 2, 5, 21, 7);
  expect(timeText(time.toISOString(), time.getTime() + 1000)).toBe('Just Now');
  expect(timeText(time.toISOString(), time.getTime() + 1001)).toBe('Mar 5, 09:07 PM');
  expect([undefined, '', 'soon'].map((missing) => timeText(missing))).toEqual(['', '', '']);
});
