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

import { useFieldInView } from './useFieldInView';

type Props = Omit<ScrollViewProps, 'contentContainerStyle'> & {
  ref?: Ref<ScrollViewInstance>;
  contentStyle?: StyleProp<ViewStyle>;
};

/** A scroll view that keeps the focused field above the keyboard. For dialogs and short pages; forms have `FormScroll`. */
export function FieldScroll({ ref, contentStyle, children, onLayout, onScroll, ...rest }: Props) {
  const scroll = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => scroll.current!, []);
  const content = useRef<ViewInstance>(null);
  const field = useFieldInView(scroll, content);

  return (
    <ScrollView
      ref={scroll}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={100}
      {...rest}
      onLayout={(event) => {
        onLayout?.(event);
        field.onLayout(event);
      }}
      onScroll={(event) => {
        onScroll?.(event);
        field.onScroll(event);
      }}
      contentContainerStyle={styles.fill}
    >
      <View ref={content} collapsable={false} onLayout={field.onContentLayout} style={[styles.fill, contentStyle]}>
        {children}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } });
