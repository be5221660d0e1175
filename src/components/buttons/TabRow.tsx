import { type ReactNode, useEffect, useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import { useIsNarrow } from '../sizes';
import { Text } from '../text/Text';
import { Touchable } from './Touchable';

type ScrollProps = {
  selected: number;
  role: 'tablist' | 'radiogroup';
  /** False if it isn't as wide as the page. */
  hasEdges?: boolean;
  children: ReactNode[];
};

/** A horizontal row that scrolls its selected child into view. */
export function ScrollingRow({ selected, role, hasEdges = true, children }: ScrollProps) {
  const row = useRef<ScrollViewInstance>(null);
  const starts = useRef<number[]>([]);
  const reveal = (x = 0) => row.current?.scrollTo({ x: Math.max(0, x - 64) });
  useEffect(() => reveal(starts.current[selected]), [selected]);

  function measure(index: number, { nativeEvent: { layout } }: LayoutChangeEvent) {
    if (index === selected && starts.current[index] === undefined) reveal(layout.x);
    starts.current[index] = layout.x;
  }

  return (
    <ScrollView
      ref={row}
      role={role}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroll}
      contentContainerStyle={[styles.content, hasEdges && styles.edges]}
    >
      {children.map((child, index) => (
        <View key={index} onLayout={(event) => measure(index, event)} style={role === 'tablist' && styles.grow}>
          {child}
        </View>
      ))}
    </ScrollView>
  );
}

type Props = { labels: string[]; selected: number; onSelect: (index: number) => void; look?: 'underline' | 'switch' };

export function TabRow({ labels, selected, onSelect, look = 'underline' }: Props) {
  const { tab, selectedTab, text, selectedText } = looks[look];
  const isTight = useIsNarrow() && labels.length > 2;
  const tabs = labels.map((label, index) => (
    <Touchable
      key={index}
      role="tab"
      label={label}
      aria-selected={index === selected}
      onPress={() => onSelect(index)}
      style={[styles.tab, tab, look === 'switch' && !isTight && styles.equal, index === selected && selectedTab]}
    >
      <Text numberOfLines={1} style={[styles.label, text, index === selected && selectedText]}>
        {label}
      </Text>
    </Touchable>
  ));
  return look === 'switch' ? (
    <View role={isTight ? undefined : 'tablist'} style={styles.switch}>
      {isTight ? (
        <ScrollingRow role="tablist" selected={selected} hasEdges={false}>
          {tabs}
        </ScrollingRow>
      ) : (
        tabs
      )}
    </View>
  ) : (
    <View style={styles.strip}>
      <ScrollingRow role="tablist" selected={selected}>
        {tabs}
      </ScrollingRow>
    </View>
  );
}

const looks = {
  underline: StyleSheet.create({
    tab: { paddingHorizontal: 12, borderBottomWidth: 2, borderColor: '#d4d4d4' },
    selectedTab: { borderColor: themeColors.primary_color },
    text: { color: palette.grayBase2 },
    selectedText: { color: themeColors.primary_color },
  }),
  switch: StyleSheet.create({
    tab: { paddingHorizontal: 12, borderRadius: 22 },
    selectedTab: { backgroundColor: palette.black },
    text: { color: palette.textBlack },
    selectedText: { color: palette.pureWhite },
  }),
};

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 0 },
  content: { flexGrow: 1 },
  edges: { paddingHorizontal: 20 },
  grow: { flexGrow: 1 },
  strip: { marginBottom: 4, backgroundColor: palette.pureWhite },
  switch: {
    flexDirection: 'row',
    marginHorizontal: 20,
    marginVertical: 8,
    overflow: 'hidden',
    borderRadius: 22,
    backgroundColor: palette.seperator,
  },
  tab: { alignItems: 'center', justifyContent: 'center' },
  equal: { flex: 1, paddingHorizontal: 4 },
  label: { ...textStyles.title, fontSize: 14, lineHeight: 20 },
});
