import { type ReactNode, use, useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
  useKeyboardState,
} from 'react-native-keyboard-controller';

import { palette } from '@/config/palette';

import { useWindowHeight } from '../sizes';
import { GuardContext } from './guard';

/** Space between the caret and the keyboard, so that a footer and the next field fit in between. */
const CLEARANCE = 200;
/** The share of the window that this may take: more would push the field under the header of a small phone. */
const MOST = 0.2;
const END_PADDING = 48;
const GAP = 16;
/** The height of the label above a field. */
const LABEL = 28;

/** A scroll view for forms that keeps the focused field above the keyboard. */
export function FormScroll({ color = palette.pureWhite, children }: { color?: string; children: ReactNode }) {
  const clearance = Math.min(CLEARANCE, useWindowHeight() * MOST);
  const keyboardHeight = useKeyboardState(({ height }) => height);
  const scroll = useRef<KeyboardAwareScrollViewRef>(null);
  const content = useRef<ViewInstance>(null);
  const guard = use(GuardContext);
  useEffect(
    () =>
      guard.frameWith({
        scrollTo(part) {
          if (!content.current) return;
          const above = part.isFocused ? LABEL + GAP : GAP;
          part.measureLayout?.(content.current, (_left, top) => scroll.current?.scrollTo({ y: top - above }));
        },
      }),
    [guard],
  );
  return (
    <KeyboardAwareScrollView
      ref={scroll}
      bottomOffset={clearance}
      // The app's root already shrinks by the keyboard's height. Add only the space that the last field needs.
      extraKeyboardSpace={clearance - END_PADDING - keyboardHeight}
      keyboardShouldPersistTaps="handled"
      style={[styles.page, { backgroundColor: color }]}
    >
      <View ref={content} style={styles.content}>
        {children}
      </View>
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: GAP, padding: GAP, paddingBottom: END_PADDING },
});
