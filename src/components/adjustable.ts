import type { ViewProps } from 'react-native';

type Step = (sign: 1 | -1) => void;

/** Returns the props of a view that screen readers change step by step. */
export const adjustable = (label: string, onStep: Step): ViewProps => ({
  accessible: true,
  // Not the role "slider", which iOS doesn't know (react-native 0.88.2).
  accessibilityRole: 'adjustable',
  'aria-label': label,
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }) => onStep(nativeEvent.actionName === 'increment' ? 1 : -1),
  // Otherwise a double tap with VoiceOver is a touch in the middle, which moves a slider there.
  onAccessibilityTap: () => {},
});

/** Like `adjustable`, for a value from 0 to `max`. */
export const sliderRole = (label: string, now: number, max: number, onStep: Step): ViewProps => ({
  ...adjustable(label, onStep),
  'aria-valuemin': 0,
  'aria-valuenow': Math.round(now),
  'aria-valuemax': Math.round(max),
});
