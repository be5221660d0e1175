import { type ReactNode, useEffect } from 'react';
import { Keyboard, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import { announce } from '@/platform/voiceOutput';

import { useLayer } from '../overlays/layers';
import { Portal } from '../overlays/Portal';

type Props = {
  visible: boolean;
  /** The dialog's name for screen readers. */
  label: string;
  /** Called on a backdrop press or the back button; the caller hides the dialog. */
  onClose: () => void;
  /** Backdrop opacity, from 0 to 1. */
  dim: number;
  hidesKeyboard?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

const FADE = 150;

export function DialogFrame({ visible, label, onClose, dim, hidesKeyboard = false, style, children }: Props) {
  useLayer(visible, onClose);
  useEffect(() => {
    if (!visible) return;
    announce(label);
    if (hidesKeyboard) Keyboard.dismiss();
  }, [visible, label, hidesKeyboard]);

  if (!visible) return null;
  return (
    <Portal>
      <Animated.View entering={FadeIn.duration(FADE)} style={styles.screen}>
        <Pressable
          testID="backdrop"
          accessible={false}
          onPress={onClose}
          style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0, 0, 0, ${dim})` }]}
        />
        <Animated.View entering={FadeIn.delay(FADE).duration(FADE)} style={styles.place}>
          <View
            role="dialog"
            aria-label={label}
            accessibilityViewIsModal
            onAccessibilityEscape={onClose}
            style={[styles.card, style]}
          >
            {children}
          </View>
        </Animated.View>
      </Animated.View>
    </Portal>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 20 },
  place: { width: '100%', maxWidth: 400 },
  card: { overflow: 'hidden' },
});
