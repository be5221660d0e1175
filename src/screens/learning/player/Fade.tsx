import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';

const timing = { duration: 300 };

type Props = {
  visible: boolean;
  /** The vertical offset while hidden. */
  slide?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A group of controls. Touches between them reach the views behind it. */
export function Fade({ visible, slide = 0, style, children }: Props) {
  const animated = useAnimatedStyle(() => ({
    opacity: withTiming(visible ? 1 : 0, timing),
    transform: [{ translateY: withTiming(visible ? 0 : slide, timing) }],
  }));
  return (
    <Animated.View pointerEvents="box-none" style={[style, animated]}>
      {children}
    </Animated.View>
  );
}
