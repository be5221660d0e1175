import { type ReactNode, use, useEffect } from 'react';
import { Keyboard, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import Animated, { FadeIn } from 'react-native-reanimated';

import { announce } from '@/platform/screenReader';

import { useLayer, WindowInsets } from '../overlays/layers';
import { Portal } from '../overlays/Portal';
import { useIsInFront } from '../useIsInFront';

type Props = {
  visible: boolean;
  /** The dialog's name for screen readers. */
  label: string;
  /** Called on a backdrop press or the back button; the caller hides the dialog. */
  onClose: () => void;
  /** Backdrop opacity, from 0 to 1. */
  dim: number;
  hidesKeyboard?: boolean;
  /** For a dialog with fields, where a stray tap would lose the input. */
  ignoresBackdrop?: boolean;
  /** Shows even while another screen is in front, to ask before this one is removed from beneath it. */
  isOverOthers?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

const FADE = 150;
const MARGIN = 20;

/**
 * A card centred in the space above the keyboard. If it may not fit there, give its list `flexShrink: 1`. It shows only
 * while its screen is in front.
 */
export function DialogFrame(props: Props) {
  const { label, onClose, dim, hidesKeyboard = false, ignoresBackdrop, isOverOthers, style, children } = props;
  const isInFront = useIsInFront();
  const visible = props.visible && (isInFront || !!isOverOthers);
  const { top, bottom } = use(WindowInsets);
  useLayer(visible, onClose);
  useEffect(() => {
    if (!visible) return;
    announce(label);
    if (hidesKeyboard) Keyboard.dismiss();
  }, [visible, label, hidesKeyboard]);

  if (!visible) return null;
  return (
    <Portal>
      <Animated.View entering={FadeIn.duration(FADE)} style={StyleSheet.absoluteFill}>
        <KeyboardAvoidingView behavior="padding" style={styles.screen}>
          <Pressable
            testID="backdrop"
            accessible={false}
            onPress={ignoresBackdrop ? Keyboard.dismiss : onClose}
            style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0, 0, 0, ${dim})` }]}
          />
          <Animated.View
            entering={FadeIn.delay(FADE).duration(FADE)}
            style={[styles.place, { marginTop: top + MARGIN, marginBottom: bottom + MARGIN }]}
          >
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
        </KeyboardAvoidingView>
      </Animated.View>
    </Portal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: MARGIN },
  place: { flexShrink: 1, width: '100%', maxWidth: 400 },
  card: { flexShrink: 1, overflow: 'hidden' },
});
