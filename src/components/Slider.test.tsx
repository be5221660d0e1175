import { fireEvent, render, screen } from '@testing-library/react-native';

import { Slider } from './Slider';

test.each([
  ['increment', 50, 60],
  ['decrement', 50, 40],
  ['increment', 95, 100],
  ['decrement', 5, 0],
])('a screen reader’s %s moves %d to %d, and completes the slide', async (actionName, value, moved) => {
  const [onValueChange, onSlidingComplete] = [jest.fn(), jest.fn()];
  await render(<Slider label="Zoom" maximumValue={100} {...{ value, onValueChange, onSlidingComplete }} />);
  // VoiceOver finds only this one: the library's own is inside.
  await fireEvent(screen.getByRole('adjustable', { name: 'Zoom' }), 'accessibilityAction', {
    nativeEvent: { actionName },
  });
  expect([onValueChange.mock.calls, onSlidingComplete.mock.calls]).toEqual([[[moved]], [[moved]]]);
});
