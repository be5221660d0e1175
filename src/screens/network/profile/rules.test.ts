import { activeDot, dotCount, shownLinks } from './rules';

test('the badge pager has one to four dots', () => {
  expect([1, 3, 4, 7, 8, 11, 12, 40].map(dotCount)).toEqual([1, 1, 2, 2, 3, 3, 4, 4]);
});

// In a window 392 wide the centre is 180 past the offset.
test.each([
  [3, 500, 0],
  [4, -300, 0],
  [4, 40, 0],
  [4, 41, 1],
  [9, 480, 1],
  [9, 481, 2],
  [12, 810, 2],
  [12, 5000, 3],
])('%i badges scrolled by %i activate dot %i', (badges, offset, dot) => {
  expect(activeDot(badges, offset, 392)).toBe(dot);
});

test('leaves out links without a URL or of another network', () => {
  const shown = { type: 'linkedIn', url: 'linkedin.example/asha' };
  expect(shownLinks([{ type: 'web', url: null }, { type: 'whatsapp', url: 'wa.example' }, shown])).toEqual([shown]);
});
