import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useReducedMotion, withTiming } from 'react-native-reanimated';

import { Touchable } from '@/components/buttons/Touchable';

import type { SectionOf } from '../design';
import { usePaint } from './context';
import { Box, Label, layout, Lines, Opener, PlayButton, Progress } from './pieces';

const elastic = Easing.elastic(1);

type OverlapProps = { side: 'marginRight' | 'marginBottom'; margin: number; duration: number; children: ReactNode };

/** A negative margin lets the next card cover this one. */
function Overlap({ side, margin, duration, children }: OverlapProps) {
  const moving = useAnimatedStyle(() => ({ [side]: withTiming(margin, { duration, easing: elastic }) }));
  return <Animated.View style={moving}>{children}</Animated.View>;
}

/** Cards that were never pressed have no entry. */
function useOpenCards() {
  const [open, setOpen] = useState<Record<string, boolean>>({});
  return [open, (id: string) => setOpen({ ...open, [id]: !open[id] })] as const;
}

const CARD = 300;
const TAB = 120;

/** Cards that overlap from left to right. */
export function Deck({ items, opens }: SectionOf<'deck'>) {
  const { cycled } = usePaint();
  const [open, toggle] = useOpenCards();
  const scroller = useRef<ScrollViewInstance>(null);
  const isStill = useReducedMotion();

  function press(id: string, index: number) {
    toggle(id);
    const x = items.slice(0, index).reduce((sum, item) => sum + (open[item.id] ? CARD : TAB), 0);
    scroller.current?.scrollTo({ x, animated: !isStill });
  }

  return (
    <View>
      <ScrollView ref={scroller} horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.edges}>
        {items.map((item, index) => (
          <Overlap
            key={item.id}
            side="marginRight"
            margin={index === items.length - 1 ? 100 : open[item.id] ? 0 : TAB - CARD}
            duration={2000}
          >
            <Touchable label={item.title} aria-expanded={!!open[item.id]} onPress={() => press(item.id, index)}>
              <Box fill={cycled(index)} style={styles.tab} />
              <Box fill={cycled(index)} style={styles.body}>
                <Label as="label" numberOfLines={3} style={!open[item.id] && styles.narrow}>
                  {item.title}
                </Label>
                <View style={styles.foot}>
                  <Progress value={item.progress ?? 0} fill="#ffffff" hidesPercent />
                  <Lines lines={item.lines} />
                </View>
              </Box>
            </Touchable>
            <Box fill={`${cycled(index)}00`} style={styles.corner}>
              <PlayButton item={item} opens={opens} />
            </Box>
          </Overlap>
        ))}
      </ScrollView>
    </View>
  );
}

/** Cards that overlap from top to bottom. */
export function Stack({ items, opens, handle }: SectionOf<'stack'>) {
  const { cycled, paint } = usePaint();
  const [open, toggle] = useOpenCards();
  const marginOf = (isOpen?: boolean) => (isOpen === undefined ? -165 : isOpen ? -30 : -110);
  return (
    <View style={styles.edges}>
      {items.map((item, index) => (
        <Overlap
          key={item.id}
          side="marginBottom"
          margin={index === items.length - 1 ? 0 : marginOf(open[item.id])}
          duration={1000}
        >
          <Box fill={cycled(index)} style={styles.sheet}>
            <Touchable
              label={item.title}
              aria-expanded={!!open[item.id]}
              onPress={() => toggle(item.id)}
              style={styles.face}
            >
              <View style={[styles.notch, { borderTopColor: index ? cycled(index - 1) : paint('page') }]} />
              <Box fill={handle} style={styles.handle} />
              <View style={[layout.spread, styles.titleRow]}>
                <Label as="label" numberOfLines={2} style={layout.fill}>
                  {item.title}
                </Label>
                <Lines lines={item.lines} />
              </View>
              <Progress value={item.progress ?? 0} fill="#ffffff" hidesPercent />
            </Touchable>
            <View style={styles.details}>
              {item.about && (
                <Opener item={{ id: item.id, title: item.about }} opens={opens}>
                  <Label as="note" numberOfLines={2}>
                    {item.about}
                  </Label>
                </Opener>
              )}
              <PlayButton item={item} opens={opens} />
            </View>
          </Box>
        </Overlap>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  edges: { paddingHorizontal: 16 },
  tab: { width: TAB, height: 30, marginBottom: -1, borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  body: { width: CARD, height: 200, padding: 12, paddingTop: 0, borderRadius: 16, borderTopLeftRadius: 0 },
  narrow: { ...layout.small, width: TAB - 16 },
  foot: { marginTop: 'auto', paddingBottom: 12, gap: 28 },
  corner: { position: 'absolute', right: 12, bottom: 12 },
  sheet: { height: 300, borderTopLeftRadius: 30, borderTopRightRadius: 30 },
  face: { flex: 1, paddingHorizontal: 20 },
  notch: {
    alignSelf: 'center',
    width: 100,
    borderTopWidth: 30,
    borderLeftWidth: 30,
    borderRightWidth: 30,
    borderColor: 'transparent',
  },
  handle: { position: 'absolute', top: 13, alignSelf: 'center', width: 28, height: 4, borderRadius: 2 },
  titleRow: { minHeight: 44, marginVertical: 12 },
  details: { position: 'absolute', top: 140, left: 20, right: 20, gap: 8 },
});
