import { renderHook } from '@testing-library/react-native';
import { act } from 'react';
import { Dimensions } from 'react-native';

import { useIsNarrow, useWindowWidth } from './sizes';

const resize = (width: number, height: number, screen = { width, height }, fontScale = 1) =>
  act(() =>
    Dimensions.set({
      window: { width, height, scale: 1, fontScale },
      screen: { ...screen, scale: 1, fontScale: 1 },
    } as never),
  );

test('the width follows the window, but not a phone that a video has turned', async () => {
  resize(390, 844);
  let renders = 0;
  const { result } = await renderHook(() => (renders++, useWindowWidth()));
  const widthIn = (...size: Parameters<typeof resize>) => (resize(...size), result.current);

  expect([widthIn(844, 390), widthIn(390, 500)]).toEqual([390, 390]);
  expect(renders).toBe(1);
  // A tablet, upright, turned and with half of its screen.
  const screen = { width: 1280, height: 800 };
  expect([widthIn(800, 1280), widthIn(1280, 800), widthIn(640, 800, screen)]).toEqual([800, 1280, 640]);
});

test('large text makes a phone narrow', async () => {
  const { result } = await renderHook(useIsNarrow);
  const isNarrow = (width: number, fontScale: number) => (resize(width, 844, undefined, fontScale), result.current);
  expect([isNarrow(390, 1), isNarrow(390, 1.15), isNarrow(320, 1), isNarrow(430, 1.15)]).toEqual([
    false,
    true,
    true,
    false,
  ]);
});
