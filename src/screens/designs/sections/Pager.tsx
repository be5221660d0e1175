import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { SectionOf } from '../design';
import { usePaint, useSample } from './context';
import { Box } from './pieces';

export function Pager({ pages, hasDots, peek = 0 }: SectionOf<'pager'>) {
  const { render } = useSample();
  // A dark background can have the accent colour itself.
  const currentDot = usePaint().isOnDark ? '#ffffff' : 'accent';
  const width = useWindowDimensions().width - peek;
  const [current, setCurrent] = useState(0);
  return (
    <View style={styles.pager}>
      <ScrollView
        horizontal
        pagingEnabled={!peek}
        snapToInterval={peek ? width : undefined}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => setCurrent(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {pages.map((sections, index) => (
          <View key={index} style={[styles.page, { width }]}>
            {render(sections)}
          </View>
        ))}
      </ScrollView>
      {hasDots && (
        <View accessible role="img" aria-label={`Page ${current + 1} of ${pages.length}`} style={styles.dots}>
          {pages.map((_, index) => (
            <Box key={index} fill={index === current ? currentDot : '#808080'} style={styles.dot} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pager: { gap: 12 },
  page: { gap: 16 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
