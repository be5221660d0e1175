import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

type Props = { size?: number; color?: string };

/** A tick on a rosette. Built from views, because the only icon font that has it would slow down start-up. */
export const VerifiedBadge = ({ size = 14, color = palette.verified }: Props) => (
  <View accessible role="img" aria-label="Verified" style={[styles.badge, { width: size, height: size }]}>
    {['0deg', '30deg', '60deg'].map((rotate) => (
      <View key={rotate} style={[styles.leaf, { backgroundColor: color, transform: [{ rotate }] }]} />
    ))}
    <Ionicons
      name="checkmark-sharp"
      size={Math.round(size * 0.7)}
      color={color === palette.pureWhite ? themeColors.primary_color : palette.pureWhite}
    />
  </View>
);

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center' },
  leaf: { position: 'absolute', width: '80%', height: '80%', borderRadius: 1 },
});
