import { type Ref, useImperativeHandle, useRef } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';

import { focusedInput } from '@/platform/focusedInput';

const GAP = 8;

type Props = Omit<ScrollViewProps, 'contentContainerStyle'> & {
  ref?: Ref<ScrollViewInstance>;
  contentStyle?: StyleProp<ViewStyle>;
};

/**
 * A scroll view that keeps the focused field in view when it shrinks, which iOS doesn't do when the keyboard opens. For
 * dialogs and short pages; forms have `FormScroll`.
 */
export function FieldScroll({ ref, contentStyle, children, onLayout, onScroll, ...rest }: Props) {
  const scroll = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => scroll.current!);
  const content = useRef<ViewInstance>(null);
  const seen = useRef({ top: 0, height: 0, end: 0 });

  function showField() {
    if (!content.current) return;
    focusedInput()?.measureLayout(content.current, (_left, top, _width, height) => {
      const hidden = Math.min(top + height + GAP, seen.current.end) - (seen.current.top + seen.current.height);
      if (hidden > 0) scroll.current?.scrollTo({ y: seen.current.top + hidden, animated: false });
    });
  }

  return (
    <ScrollView
      ref={scroll}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={100}
      {...rest}
      onLayout={(event) => {
        onLayout?.(event);
        const { height } = event.nativeEvent.layout;
        const isSmaller = height < seen.current.height;
        seen.current.height = height;
        if (isSmaller) showField();
      }}
      onScroll={(event) => {
        onScroll?.(event);
        seen.current.top = event.nativeEvent.contentOffset.y;
      }}
      contentContainerStyle={styles.fill}
    >
      <View
        ref={content}
        collapsable={false}
        onLayout={({ nativeEvent }) => void (seen.current.end = nativeEvent.layout.height)}
        style={[styles.fill, contentStyle]}
      >
        {children}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } });
