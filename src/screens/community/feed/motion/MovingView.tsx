import type { ViewProps } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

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

export type MovingProps = ViewProps & {
  motion: keyof typeof motions;
  /** In milliseconds. */
  delay?: number;
};

export default function MovingView({ motion, delay = 0, style, ...rest }: MovingProps) {
  const isStill = useReducedMotion();
  return <Animated.View {...rest} style={[style, !isStill && { ...motions[motion], animationDelay: delay }]} />;
}
