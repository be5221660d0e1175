import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type NativeEvent, useKeyboardHandler } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { palette } from '@/config/palette';

/**
 * Ends its children above the keyboard or, without one, above the bottom inset, which shows the colour behind it. It must
 * reach the window's bottom edge.
 * Not `KeyboardAvoidingView`: importing that loads all of the library's components at start-up.
 */
export function AboveKeyboard({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const keyboardHeight = useSharedValue(0);
  const isForWebPage = useSharedValue(false);

  const start = ({ height, target }: NativeEvent) => {
    'worklet';
    // On iPhones web pages make room for their own fields, which have no tag (react-native-webview 14.0.1, #3689). While
    // the keyboard leaves, no field is named.
    if (height > 0) isForWebPage.set(target === 0);
  };
  const follow = ({ height }: NativeEvent) => {
    'worklet';
    keyboardHeight.set(height);
  };
  useKeyboardHandler({ onStart: start, onMove: follow, onInteractive: follow, onEnd: follow }, []);
  const beneath = useAnimatedStyle(() => {
    const height = keyboardHeight.get();
    return {
      paddingBottom: Math.max(isForWebPage.get() ? 0 : height, bottom),
      // iPhones' keyboards have round corners, and colours shine through.
      backgroundColor: height > bottom ? palette.pureWhite : 'transparent',
    };
  });

  return (
    <Animated.View style={[styles.fill, beneath]}>
      {/* Absolute children, such as the snackbar, ignore their parent's padding. */}
      <View style={[styles.fill, style]}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
