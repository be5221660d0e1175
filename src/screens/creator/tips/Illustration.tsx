import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { IconName } from '@/components/icons';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

/** A large icon on a tinted disc, with a few sparks around it. */
export const Illustration = ({ icon }: { icon: IconName }) => (
  <View aria-hidden style={styles.disc}>
    <View style={styles.tint} />
    <Ionicons name={icon} size={72} color={themeColors.primary_color} />
    <Ionicons name="sparkles" size={28} color={palette.gold} style={styles.sparkles} />
    <Ionicons name="heart" size={22} color={palette.liked} style={styles.heart} />
  </View>
);

const styles = StyleSheet.create({
  disc: {
    alignSelf: 'center',
    width: 144,
    height: 144,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 72,
    backgroundColor: palette.pureWhite,
  },
  tint: { ...StyleSheet.absoluteFill, borderRadius: 72, opacity: 0.1, backgroundColor: themeColors.primary_color },
  sparkles: { position: 'absolute', top: 4, right: 0 },
  heart: { position: 'absolute', bottom: 12, left: 4 },
});
