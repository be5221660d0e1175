import { act, render } from '@testing-library/react-native';
import { createElement } from 'react';
import type { KeyboardHandler } from 'react-native-keyboard-controller';
import { getAnimatedStyle } from 'react-native-reanimated';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { AboveKeyboard } from '@/app/AboveKeyboard';

let keyboard: KeyboardHandler;
jest.mock('react-native-keyboard-controller', () => ({
  useKeyboardHandler: (handler: KeyboardHandler) => void (keyboard = handler),
}));

const NO_FIELD = -1;
const bottom = 24;

test.each([
  ['screens end above the keyboard', 7, [300, 100, bottom]],
  ['web pages make room for it themselves, also while it leaves', 0, [bottom, bottom, bottom]],
])('%s', async (_title, field, paddings) => {
  const empty = { style: undefined, children: null };
  const value = { top: 0, right: 0, bottom, left: 0 };
  const { root } = await render(createElement(SafeAreaInsetsContext, { value }, createElement(AboveKeyboard, empty)));
  // The style follows the keyboard from the next frame on.
  await act(() => new Promise(requestAnimationFrame));
  const send = async (name: keyof KeyboardHandler, height: number, target: number) => {
    await act(async () => keyboard[name]?.({ height, target, progress: 0, duration: 0 }));
    return getAnimatedStyle(root as never).paddingBottom;
  };
  await send('onStart', 300, field);
  const shown = await send('onEnd', 300, field);
  await send('onStart', 0, NO_FIELD);
  expect([shown, await send('onMove', 100, NO_FIELD), await send('onEnd', 0, NO_FIELD)]).toEqual(paddings);
});
