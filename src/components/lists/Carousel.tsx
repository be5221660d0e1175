import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type Dots = {
  /** The maximum number of dots. A single card shows none. */
  most: number;
  /** Returns the active dot for a card's index. By default the last dot covers all remaining cards. */
  litAt?: (position: number) => number;
  /** Styles for every dot, the active dot (merged on top) and the row. */
  style: StyleProp<ViewStyle>;
  litStyle?: StyleProp<ViewStyle>;
  rowStyle?: StyleProp<ViewStyle>;
};

type Props = {
  /** The number of cards. */
  count: number;
  /** Distance between the left edges of adjacent cards; one value per card if their widths differ. */
  step: number | number[];
  /** Cards fill the carousel's width, and a swipe moves by one card. */
  paged?: boolean;
  /** Index of the initial card. */
  start?: number;
  /** Milliseconds after which it moves on to the second card, once. */
  advanceAfter?: number;
  onPosition?: (position: number) => void;
  dots: Dots;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A horizontal list of cards with pagination dots. */
export function Carousel(props: Props) {
  const { count, step, paged, start = 0, advanceAfter, onPosition, dots, contentContainerStyle, children } = props;
  const [position, setPosition] = useState(start);
  const scroller = useRef<ScrollViewInstance>(null);
  const shownDots = count > 1 ? Math.min(count, dots.most) : 0;
  const lit = dots.litAt?.(position) ?? Math.min(position, shownDots - 1);

  const steps = typeof step === 'number' ? Array<number>(count).fill(step) : step;
  const edges = steps.map((_, index) => steps.slice(0, index).reduce((sum, width) => sum + width, 0));

  const second = edges[1];
  useEffect(() => {
    if (!advanceAfter || !second) return;
    const timer = setTimeout(() => scroller.current?.scrollTo({ x: second }), advanceAfter);
    return () => clearTimeout(timer);
  }, [advanceAfter, second]);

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
