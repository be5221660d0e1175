import { ControlsVisibility } from './controlsVisibility';
import { scale, timeLabel } from './measures';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('controls hide after five seconds; one tap toggles them and a double tap does not', () => {
  const controls = new ControlsVisibility();
  const isShownAfter = (milliseconds: number) => (jest.advanceTimersByTime(milliseconds), controls.isShown.get());
  controls.show();
  expect([isShownAfter(4999), isShownAfter(1)]).toEqual([true, false]);

  controls.tapScreen();
  jest.advanceTimersByTime(99);
  controls.tapScreen();
  expect(isShownAfter(1000)).toBe(false);

  const skip = jest.fn();
  controls.tapSide('left', skip);
  expect([isShownAfter(399), isShownAfter(1)]).toEqual([false, true]);

  controls.tapSide('left', skip);
  jest.advanceTimersByTime(299);
  controls.tapSide('left', skip);
  expect(isShownAfter(1000)).toBe(true);
  expect(skip).toHaveBeenCalledTimes(1);
});

test.each([
  [65.9, 600, false, '1:05'],
  [535, 600, true, '-1:05'],
  [700, 600, true, '-0:00'],
  [3700, 4000, false, '61:40'],
])('%d of %d seconds (remaining: %s) reads %s', (position, duration, showsRemaining, label) => {
  expect(timeLabel(position, duration, showsRemaining)).toBe(label);
});

test('scaling survives an unknown length and caps the volume at 1', () => {
  expect([scale(5, 0, 300), scale(159, 150, 1), scale(-4, 150, 1)]).toEqual([0, 1, 0]);
});
