import { readableUnderWhite } from './readable';

test('only a colour too pale for white texts gets darker', () => {
  expect(['#6a1b9a', 'teal', '#000000'].map(readableUnderWhite)).toEqual(['#6a1b9a', 'teal', '#000000']);
  // White stands out from #767676 just enough.
  expect(parseInt(readableUnderWhite('#FFFFFF').slice(1, 3), 16)).toBeLessThanOrEqual(0x76);
});
