import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { FeedOfferingItem } from '@/api/community/feed';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

export type OfferingProps = { item: FeedOfferingItem; rowKey: string };

type Props = {
  title?: string;
  /** The panel's gradient, from left to right. */
  colors: readonly [string, string];
  /** Rendered between the panel and the price bar. */
  band?: ReactNode;
  price: string;
  /** Width of the price, in tenths of the bar. */
  priceShare?: number;
  buttonColor: string;
  onPress: () => void;
  children: ReactNode;
};

/** A panel above a bar with the price and "Know More". Pressing anywhere opens the offering. */
export const OfferingFrame = ({
  title,
  colors,
  band,
  price,
  priceShare = 5,
  buttonColor,
  onPress,
  children,
}: Props) => (
  <Pressable
    accessible={false}
    tabIndex={-1}
    onPress={onPress}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
  >
    <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.panel}>
      {children}
    </LinearGradient>
    {band}
    <View style={styles.bar}>
      <View style={[styles.part, { flex: priceShare }]}>
        <Text style={styles.price}>{price}</Text>
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Know More: ${title ?? ''}`}
        onPress={onPress}
        style={({ pressed }) => [
          styles.part,
          { flex: 10 - priceShare, backgroundColor: buttonColor },
          pressed && styles.pressed,
        ]}
      >
        <Text style={[styles.price, styles.more]}>Know More</Text>
        <Ionicons name="arrow-forward" size={18} color={palette.pureWhite} />
      </Pressable>
    </View>
  </Pressable>
);

/** Styles shared by the panels. */
export const panel = StyleSheet.create({
  title: { ...fontStyles.CircularStdBold, fontSize: 24, lineHeight: 30, color: palette.pureWhite },
  text: { ...fontStyles.CircularStdMedium, flexShrink: 1, fontSize: 14, lineHeight: 20, color: palette.pureWhite },
  accent: { color: palette.offeringAccent },
  dark: { color: palette.blackBase },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  barred: { gap: 4, paddingLeft: 12, borderLeftWidth: 3, borderColor: palette.offeringAccent },
});

const styles = StyleSheet.create({
  card: { marginBottom: 10 },
  pressed: { opacity: 0.85 },
  panel: { gap: 16, paddingVertical: 24, paddingHorizontal: 16, overflow: 'hidden' },
  bar: { minHeight: 48, flexDirection: 'row', backgroundColor: palette.grayVar3 },
  part: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, padding: 8 },
  price: { ...fontStyles.CircularStdBold, flexShrink: 1, fontSize: 15, color: palette.textBlack },
  more: { color: palette.pureWhite },
});
