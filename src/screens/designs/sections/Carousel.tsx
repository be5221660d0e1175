import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
} from 'react-native-reanimated';

import type { SectionOf } from '../design';
import { CAROUSEL_STEP, carouselScale } from '../rules';
import { usePaint } from './context';
import { PictureCard } from './PictureCard';
import { Box, Label, layout, Opener } from './pieces';

function Scaled({ index, offset, children }: { index: number; offset: SharedValue<number>; children: ReactNode }) {
  const isStill = useReducedMotion();
  const scaled = useAnimatedStyle(() => ({ transform: [{ scale: isStill ? 1 : carouselScale(index, offset.get()) }] }));
  return (
    <Animated.View testID="carousel-card" style={[styles.slide, scaled]}>
      {children}
    </Animated.View>
  );
}

export function Carousel({ items, opens }: SectionOf<'carousel'>) {
  const { cycled } = usePaint();
  const offset = useSharedValue(0);
  const follow = useAnimatedScrollHandler(({ contentOffset }) => offset.set(contentOffset.x));
  return (
    <View>
      <Animated.ScrollView
        horizontal
        snapToInterval={CAROUSEL_STEP}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={follow}
        contentContainerStyle={styles.slides}
      >
        {items.map((item, index) => (
          <Scaled key={item.id} index={index} offset={offset}>
            <PictureCard
              kind="cards"
              as="row"
              card="picture"
              title="on"
              isVeiled
              items={items}
              item={item}
              opens={opens}
              tint={cycled(index)}
            />
          </Scaled>
        ))}
      </Animated.ScrollView>
    </View>
  );
}

export function Circles({ items, opens }: SectionOf<'circles'>) {
  const { cycled } = usePaint();
  return (
    <View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={layout.list}>
        {items.map((item, index) => (
          <Opener key={item.id} item={item} opens={opens}>
            <Box fill={cycled(index)} style={[layout.middle, styles.circle]}>
              <Label as="heading" numberOfLines={2} style={layout.centered}>
                {item.title}
              </Label>
            </Box>
          </Opener>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  slides: { paddingHorizontal: 16 },
  slide: { width: CAROUSEL_STEP - 5, marginRight: 5 },
  circle: { width: 150, height: 150, padding: 12, borderRadius: 75 },
});
