import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';

import { followMouseAndKeys } from '@/platform/mouseAndKeys';

/** How many pages before and after the current one are mounted. */
const NEARBY = 2;
/** A touchpad sends wheel events for this many milliseconds after one swipe. */
const WHEEL_PAUSE = 600;

type Props = {
  /** One per page. The current page is followed by its key when pages are added or removed before it. */
  keys: string[];
  onPage: (index: number) => void;
  renderPage: (index: number, height: number) => ReactNode;
};

/** Vertical pages, each as high as the space that the pager gets. */
export function Pager({ keys, onPage, renderPage }: Props) {
  const isFocused = useIsFocused();
  const scroller = useRef<ScrollViewInstance>(null);
  const [height, setHeight] = useState(0);
  const [current, setCurrent] = useState({ key: keys[0], index: 0 });
  const clamp = (page: number) => Math.max(0, Math.min(page, keys.length - 1));
  const found = keys.indexOf(current.key ?? '');
  const index = found < 0 ? clamp(current.index) : found;

  const report = useEffectEvent(onPage);
  useEffect(() => report(index), [index]);

  const restore = useEffectEvent(() => scroller.current?.scrollTo({ y: index * height, animated: false }));
  const hasMoved = index !== current.index;
  useEffect(() => {
    if (isFocused && hasMoved) restore();
  }, [isFocused, hasMoved, index]);
  useEffect(() => restore(), [height, isFocused]);

  const turn = useEffectEvent((step: number) => scroller.current?.scrollTo({ y: clamp(index + step) * height }));
  useEffect(() => {
    if (!isFocused) return;
    let turnedAt = 0;
    return followMouseAndKeys({
      onArrow: (side) => turn(side),
      onVerticalArrow: (side) => turn(side),
      onWheel(distance) {
        if (!distance || Date.now() - turnedAt < WHEEL_PAUSE) return;
        turnedAt = Date.now();
        turn(Math.sign(distance));
      },
    });
  }, [isFocused]);

  function follow(offset: number) {
    if (!height || !isFocused) return;
    const page = clamp(Math.round(offset / height));
    if (page !== current.index || keys[page] !== current.key) setCurrent({ key: keys[page], index: page });
  }

  return (
    <ScrollView
      ref={scroller}
      pagingEnabled
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={50}
      onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
      // A covered screen can measure zero.
      onLayout={({ nativeEvent: { layout } }) => layout.height && setHeight(layout.height)}
      style={styles.fill}
    >
      {height > 0 &&
        keys.map((key, page) => (
          <View key={key} style={{ height }}>
            {Math.abs(page - index) <= NEARBY && renderPage(page, height)}
          </View>
        ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
