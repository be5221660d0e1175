import { useState } from 'react';
import { ScrollView, StyleSheet, Text as PlainText, View } from 'react-native';

import type { MemberProfile } from '@/api/community/profile';
import { Image } from '@/components/pictures/Image';
import { useWindowWidth } from '@/components/sizes';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { SectionBar } from '../SectionBar';
import { activeDot, BADGE_GAP, BADGE_SIZE, dotCount } from './rules';

export function Badges({ badges }: { badges: NonNullable<MemberProfile['badges']> }) {
  const [active, setActive] = useState(0);
  const width = useWindowWidth();
  return (
    <>
      <SectionBar title="Badges Earned:" />
      <View style={styles.box}>
        <ScrollView
          horizontal
          tabIndex={0}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={50}
          onScroll={({ nativeEvent }) => setActive(activeDot(badges.length, nativeEvent.contentOffset.x, width))}
          contentContainerStyle={styles.row}
        >
          {badges.map(({ active_url, name }, index) => (
            <View key={index} style={styles.badge}>
              <Image source={active_url} contentFit="cover" style={styles.picture} />
              <PlainText style={styles.name}>{name}</PlainText>
            </View>
          ))}
        </ScrollView>
        <View aria-hidden style={styles.dots}>
          {Array.from({ length: dotCount(badges.length) }, (_, index) => (
            <View key={index} style={[styles.dot, index === active && styles.activeDot]} />
          ))}
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  box: { gap: 12, marginHorizontal: 16, paddingVertical: 16, borderRadius: 12, backgroundColor: palette.pureWhite },
  row: { gap: BADGE_GAP, paddingHorizontal: 16 },
  badge: { width: BADGE_SIZE, gap: 8 },
  picture: { width: BADGE_SIZE, height: BADGE_SIZE, borderRadius: 12 },
  name: { ...textStyles.caption, textAlign: 'center', color: palette.textBlack },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 5 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: palette.grayLighter },
  activeDot: { backgroundColor: palette.blackBase2 },
});
