// The club's fixed images. A brand can replace each with a URL; otherwise the app draws one.
import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import type { IconName } from '@/components/icons';
import { Image } from '@/components/pictures/Image';
import { useWindowWidth } from '@/components/sizes';
import { getFinalConfig } from '@/config/build';
import { eventAccents, offeringGrounds, palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

const BARS = [22, 30, 27, 42, 50, 47, 64, 78];

export function FeaturedBanner() {
  const url = getFinalConfig('tools_banner_url');
  if (url) return <Image source={url} contentFit="cover" style={StyleSheet.absoluteFill} />;
  return (
    <LinearGradient colors={offeringGrounds.course} style={[StyleSheet.absoluteFill, styles.chart]}>
      {BARS.map((height) => (
        <LinearGradient
          key={height}
          colors={[palette.bgGold, `${palette.bgGold}33`]}
          style={[styles.bar, { height: `${height}%` }]}
        />
      ))}
    </LinearGradient>
  );
}

export function FeaturedLogo() {
  const width = useWindowWidth() * 0.3;
  const url = getFinalConfig('tools_logo_url');
  if (url) return <Image source={url} contentFit="contain" style={[styles.logo, { width }]} />;
  return <PlainText style={textStyles.title}>Davozuv</PlainText>;
}

export const Padlock = ({ size }: { size: number }) => (
  <View aria-hidden style={[styles.centred, styles.padlock, { width: size, height: size, borderRadius: size / 2 }]}>
    <Ionicons name="lock-closed" size={size / 2} color={palette.bgGold} />
  </View>
);

const SHOPS: IconName[] = ['cart', 'shirt', 'fast-food', 'airplane', 'film', 'book', 'cafe', 'barbell', 'car', 'gift'];

/** Two rows of five retailers. */
export function RetailerLogos() {
  const urls = getFinalConfig('gift_card_logo_urls')?.split(',') ?? [];
  const logos = SHOPS.map((icon, index) =>
    urls[index] ? (
      <Image key={icon} source={urls[index].trim()} style={styles.shop} />
    ) : (
      <View
        key={icon}
        style={[styles.shop, styles.centred, { backgroundColor: eventAccents[index % eventAccents.length] }]}
      >
        <Ionicons name={icon} size={26} color={palette.textBlack} />
      </View>
    ),
  );
  return [0, 5].map((first) => (
    <View key={first} aria-hidden style={styles.shops}>
      {logos.slice(first, first + 5)}
    </View>
  ));
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  chart: { flexDirection: 'row', alignItems: 'flex-end', gap: 12, paddingHorizontal: 20 },
  bar: { flex: 1, borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  logo: { aspectRatio: 5 },
  padlock: { borderWidth: 2, borderColor: palette.bgGold, backgroundColor: palette.blackBase },
  shops: { flexDirection: 'row', justifyContent: 'space-between' },
  shop: { width: 50, height: 50, borderRadius: 16 },
});
