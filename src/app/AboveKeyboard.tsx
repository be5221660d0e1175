import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type NativeEvent, useKeyboardHandler } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * Ends its children above the keyboard or, without one, above the bottom inset. It must reach the window's bottom edge.
 * Not `KeyboardAvoidingView`: importing that loads all of the library's components at start-up.
 */
export function AboveKeyboard({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const keyboardHeight = useSharedValue(0);

  const follow = ({ height }: NativeEvent) => {
    'worklet';
    keyboardHeight.set(height);
  };
  useKeyboardHandler({ onMove: follow, onInteractive: follow, onEnd: follow }, []);
  const padding = useAnimatedStyle(() => ({ paddingBottom: Math.max(keyboardHeight.get(), bottom) }));

  return (
    <Animated.View style={[style, padding]}>
      {/* Absolute children, such as the snackbar, ignore their parent's padding. */}
      <View style={styles.fill}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
