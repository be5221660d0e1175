import { useIsFocused } from '@react-navigation/native';
import { use } from 'react';
import type { ViewProps } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { InSight } from './InSight';

const loop = { animationIterationCount: 'infinite', animationTimingFunction: 'ease-in-out' } as const;

const motions = {
  widen: {
    ...loop,
    animationName: { from: { opacity: 0.7 }, to: { opacity: 0, transform: [{ scale: 1.9 }] } },
    animationDuration: 2000,
  },
  blink: {
    ...loop,
    animationName: { from: { opacity: 0.2 }, '50%': { opacity: 1 }, to: { opacity: 0.2 } },
    animationDuration: 2000,
  },
  beat: { ...loop, animationName: { '50%': { transform: [{ scale: 0.8 }] } }, animationDuration: 1400 },
} as const;

type Props = ViewProps & {
  motion: keyof typeof motions;
  /** In milliseconds. */
  delay?: number;
};

/**
 * A looping animation. Paused while its screen is hidden or motion is reduced, and out of sight: phones would go on drawing
 * 60 times a second (react-native-reanimated 4.7.1).
 */
export function Moving({ motion, delay = 0, style, ...rest }: Props) {
  const isReduced = useReducedMotion();
  const isInSight = use(InSight);
  const isPlaying = useIsFocused() && isInSight && !isReduced;
  return <Animated.View {...rest} style={[style, isPlaying && { ...motions[motion], animationDelay: delay }]} />;
}
