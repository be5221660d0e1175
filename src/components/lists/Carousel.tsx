import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type Dots = {
  /** How many there are at most; a lone card has none. */
  most: number;
  /** Which is lit while this card shows. Without a rule the last stands for all further cards. */
  litAt?: (position: number) => number;
  /** Of every dot, of the lit one on top of that, and of their row. */
  style: StyleProp<ViewStyle>;
  litStyle?: StyleProp<ViewStyle>;
  rowStyle?: StyleProp<ViewStyle>;
};

type Props = {
  /** The number of cards that the dots stand for. */
  count: number;
  /** From one card's left edge to the next one's; for each card, where their widths differ. */
  step: number | number[];
  /** The cards are as wide as the strip, and a swipe turns one. */
  paged?: boolean;
  /** The card that shows first. */
  start?: number;
  onPosition?: (position: number) => void;
  dots: Dots;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Cards side by side, with dots that tell how far along the member is. */
export function Carousel({ count, step, paged, start = 0, onPosition, dots, contentContainerStyle, children }: Props) {
  const [position, setPosition] = useState(start);
  const scroller = useRef<ScrollView>(null);
  const shownDots = count > 1 ? Math.min(count, dots.most) : 0;
  const lit = dots.litAt?.(position) ?? Math.min(position, shownDots - 1);

  const steps = typeof step === 'number' ? Array<number>(count).fill(step) : step;
  const edges = steps.map((_, index) => steps.slice(0, index).reduce((sum, width) => sum + width, 0));

  function follow(offset: number) {
    const next = Math.max(
      0,
      edges.findLastIndex((edge, index) => offset >= edge - (steps[index - 1] ?? 0) / 2),
    );
    if (next === position) return;
    setPosition(next);
    onPosition?.(next);
  }

  return (
    <View>
      <ScrollView
        ref={scroller}
        horizontal
        {...(paged ? { pagingEnabled: true } : { snapToOffsets: edges, decelerationRate: 'fast' })}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
        onContentSizeChange={() => position && scroller.current?.scrollTo({ x: edges[position], animated: false })}
        contentContainerStyle={contentContainerStyle}
      >
        {children}
      </ScrollView>
      {shownDots > 0 && (
        <View accessible role="img" aria-label={`${position + 1} of ${count}`} style={[styles.dots, dots.rowStyle]}>
          {Array.from({ length: shownDots }, (_, index) => (
            <View key={index} style={[styles.dot, dots.style, index === lit && [styles.lit, dots.litStyle]]} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6, marginTop: 12 },
  dot: { width: 5, height: 5, borderRadius: 3, opacity: 0.3 },
  lit: { opacity: 1 },
});
