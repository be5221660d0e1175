import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { VerifiedBadge } from '@/features/people/VerifiedBadge';

type Props = { name?: string; verified?: boolean; badgeColor?: string; style?: StyleProp<TextStyle> };

/** A single line. A long name is truncated; the badge always stays visible. */
export const NameWithBadge = ({ name, verified, badgeColor = themeColors.primary_color, style }: Props) => (
  <View style={styles.line}>
    <Text numberOfLines={1} style={[styles.name, style]}>
      {name}
    </Text>
    {verified && <VerifiedBadge size={16} color={badgeColor} />}
  </View>
);

const styles = StyleSheet.create({
  line: { flexShrink: 1, maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { ...fontStyles.CircularStdMedium, flexShrink: 1, fontSize: 16, color: palette.textBlack },
});
