import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardAwareScrollView, useKeyboardState } from 'react-native-keyboard-controller';

import { palette } from '@/config/palette';

/** Space between the caret and the keyboard, so that a footer and the next field fit in between. */
const CLEARANCE = 200;
const END_PADDING = 48;

/** A scroll view for forms that keeps the focused field above the keyboard. */
export function FormScroll({ color = palette.pureWhite, children }: { color?: string; children: ReactNode }) {
  const keyboardHeight = useKeyboardState(({ height }) => height);
  return (
    <KeyboardAwareScrollView
      bottomOffset={CLEARANCE}
      // The app's root already shrinks by the keyboard's height. Add only the space that the last field needs.
      extraKeyboardSpace={CLEARANCE - END_PADDING - keyboardHeight}
      keyboardShouldPersistTaps="handled"
      style={[styles.page, { backgroundColor: color }]}
      contentContainerStyle={styles.content}
    >
      {children}
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 16, padding: 16, paddingBottom: END_PADDING },
});
