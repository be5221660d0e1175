import { readableUnderWhite } from './readable';

test('darkens a colour only if it is too pale for white text', () => {
  expect(['#6a1b9a', 'teal', '#000000'].map(readableUnderWhite)).toEqual(['#6a1b9a', 'teal', '#000000']);
  // #767676 is the lightest grey with enough contrast against white.
  expect(parseInt(readableUnderWhite('#FFFFFF').slice(1, 3), 16)).toBeLessThanOrEqual(0x76);
});
