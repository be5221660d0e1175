import { readableUnderWhite } from './readable';

test('darkens a colour only if it is too pale for white text, and keeps its hue and saturation', () => {
  expect(['#6a1b9a', 'teal', '#000000'].map(readableUnderWhite)).toEqual(['#6a1b9a', 'teal', '#000000']);
  // #767676 is the lightest grey with enough contrast against white.
  expect(['#DCD1FB', '#FFD700', '#FFFFFF'].map(readableUnderWhite)).toEqual(['#8159f1', '#8b7500', '#767676']);
});
