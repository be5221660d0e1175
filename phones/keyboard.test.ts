import { act, render } from '@testing-library/react-native';
import { createElement } from 'react';
import type { KeyboardHandler } from 'react-native-keyboard-controller';
import { getAnimatedStyle } from 'react-native-reanimated';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { AboveKeyboard } from '@/app/AboveKeyboard';
import { palette } from '@/config/palette';

let keyboard: KeyboardHandler;
jest.mock('react-native-keyboard-controller', () => ({
  useKeyboardHandler: (handler: KeyboardHandler) => void (keyboard = handler),
}));

const NO_FIELD = -1;
const bottom = 24;

/** Returns what sends an event of the keyboard, and then has the style of the area behind it. */
async function mount() {
  const page = { style: { backgroundColor: 'white' }, children: null };
  const value = { top: 0, right: 0, bottom, left: 0 };
  const { root } = await render(createElement(SafeAreaInsetsContext, { value }, createElement(AboveKeyboard, page)));
  // The style follows the keyboard from the next frame on.
  await act(() => new Promise(requestAnimationFrame));
  return async (name: keyof KeyboardHandler, height: number, target: number) => {
    await act(async () => keyboard[name]?.({ height, target, progress: 0, duration: 0 }));
    return getAnimatedStyle(root as never);
  };
}

test.each([
  ['screens end above the keyboard', 7, [300, 100, bottom]],
  ['web pages make room for it themselves, also while it leaves', 0, [bottom, bottom, bottom]],
])('%s', async (_title, field, paddings) => {
  const send = await mount();
  await send('onStart', 300, field);
  const shown = await send('onEnd', 300, field);
  await send('onStart', 0, NO_FIELD);
  const styles = [shown, await send('onMove', 100, NO_FIELD), await send('onEnd', 0, NO_FIELD)];
  expect(styles.map(({ paddingBottom }) => paddingBottom)).toEqual(paddings);
});

test("the safe area has the header's colour, which doesn't shine through the keyboard", async () => {
  const send = await mount();
  const styles = [await send('onEnd', 0, NO_FIELD), await send('onEnd', 300, 7)];
  expect(styles.map(({ backgroundColor }) => backgroundColor)).toEqual(['transparent', palette.pureWhite]);
});
