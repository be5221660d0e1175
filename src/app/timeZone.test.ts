import { renderHook } from '@testing-library/react-native';
import { Alert, AppState } from 'react-native';

import { createGuard, type Unsaved } from '@/components/forms/guard';
import { useRunning } from '@/components/useRunning';
import { restartApp } from '@/platform/restart';

import { followTimeZone, rememberTimeZone } from './timeZone';

jest.mock('@/platform/restart', () => ({ restartApp: jest.fn() }));

const listen = jest.spyOn(AppState, 'addEventListener');
const alert = jest.spyOn(Alert, 'alert').mockImplementation();
// Fake timers have an `Intl` of their own, which asks this one.
const { prototype } = Intl.DateTimeFormat;
const { resolvedOptions } = prototype;

function liveIn(timeZone: string) {
  jest.spyOn(prototype, 'resolvedOptions').mockImplementation(function (this: Intl.DateTimeFormat) {
    return { ...resolvedOptions.call(this), timeZone };
  });
}

function comeBack() {
  const [, listener] = listen.mock.lastCall!;
  listener('background');
  listener('active');
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers({ now: Date.UTC(2026, 0, 10, 12) });
});

test.each([
  ['Asia/Calcutta', 'Asia/Calcutta', 0],
  ['Asia/Calcutta', 'Asia/Kolkata', 0],
  ['Europe/Paris', 'Europe/Berlin', 0],
  ['Asia/Calcutta', 'Asia/Katmandu', 1],
  ['Asia/Karachi', 'America/Los_Angeles', 1],
  // Apart by a whole day, and in summer only.
  ['Pacific/Kiritimati', 'Pacific/Honolulu', 1],
  ['Europe/London', 'Atlantic/Reykjavik', 1],
])('from %s to %s, the script restarts %i times', (from, to, restarts) => {
  liveIn(from);
  followTimeZone();
  liveIn(to);
  comeBack();
  expect(restartApp).toHaveBeenCalledTimes(restarts);
});

test.each<Unsaved>(['edited', 'uploading', 'sending'])('what is %s makes it ask once, then wait', (unsaved) => {
  liveIn('Asia/Calcutta');
  followTimeZone();
  const unwatch = createGuard(createGuard()).watch('form', () => unsaved);
  liveIn('Asia/Dubai');
  comeBack();
  comeBack();
  expect(alert).toHaveBeenCalledTimes(1);
  expect(restartApp).not.toHaveBeenCalled();
  unwatch();
  comeBack();
  expect(restartApp).toHaveBeenCalledTimes(1);
});

test('what is running is not cut off; the next return after its end restarts', async () => {
  liveIn('Asia/Calcutta');
  followTimeZone();
  liveIn('Asia/Dubai');
  const { rerender } = await renderHook(useRunning, { initialProps: true });
  comeBack();
  expect(restartApp).not.toHaveBeenCalled();
  await rerender(false);
  comeBack();
  expect(restartApp).toHaveBeenCalledTimes(1);
});

test('the script restarts if a push started it before the journey', () => {
  liveIn('Asia/Calcutta');
  rememberTimeZone();
  liveIn('Asia/Dubai');
  rememberTimeZone();
  followTimeZone();
  expect(restartApp).toHaveBeenCalledTimes(1);
});
