import { type ReactNode, useEffect, useRef } from 'react';
import { Keyboard, ScrollView, StyleSheet, TextInput } from 'react-native';

import { palette } from '@/config/palette';

/** Space between the focused field and the keyboard, so that the next field is visible too. */
const CLEARANCE = 200;

/** A scroll view for forms that keeps the focused field above the keyboard. */
export function FormScroll({ color = palette.pureWhite, children }: { color?: string; children: ReactNode }) {
  const page = useRef<ScrollView>(null);

  const showField = () => {
    const field = TextInput.State.currentlyFocusedInput?.();
    if (field && Keyboard.isVisible())
      page.current?.scrollResponderScrollNativeHandleToKeyboard(field, CLEARANCE, true);
  };
  useEffect(() => {
    const { remove } = Keyboard.addListener('keyboardDidShow', showField);
    return remove;
  }, []);

  return (
    <ScrollView
      ref={page}
      onFocus={showField}
      keyboardShouldPersistTaps="handled"
      style={[styles.page, { backgroundColor: color }]}
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 16, padding: 16, paddingBottom: 48 },
});
