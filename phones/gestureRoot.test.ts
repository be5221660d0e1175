import { render } from '@testing-library/react-native';
import { createElement } from 'react';

import { isIoS } from '@/platform/os';

// As on phones, the native module gives its id when it is loaded.
jest.mock('react-native-gesture-handler/src/RNGestureHandlerModule', () => {
  Object.assign(globalThis, { _RNGH_MODULE_ID: 7 });
  return { __esModule: true, default: {} };
});

test("Android's root of gestures has the id of its native module, without which the app crashes at launch", async () => {
  const { GestureRoot } = await import('@/platform/gestureRoot');
  const { root } = await render(createElement(GestureRoot));
  expect(root?.props.moduleId).toBe(isIoS ? undefined : 7);
});
