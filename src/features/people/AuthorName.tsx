import { type StyleProp, StyleSheet, Text as PlainText, type TextStyle, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { VerifiedBadge } from './VerifiedBadge';

type Props = {
  /** Already truncated by the caller, if needed. */
  name: string;
  isVerified?: boolean;
  label?: string | null;
  labelColor?: string | null;
  /** A larger badge, and a label that moves to the next line instead of being truncated. */
  isRoomy?: boolean;
  style?: StyleProp<TextStyle>;
};

/** One line: the name, the badge of verified members and the label that the community gave the member. */
export const AuthorName = ({ name, isVerified, label, labelColor, isRoomy, style }: Props) => (
  <View style={[styles.line, isRoomy && styles.wrapping]}>
    <PlainText numberOfLines={1} style={[styles.name, style]}>
      {name}
    </PlainText>
    {isVerified && <VerifiedBadge size={isRoomy ? 20 : undefined} />}
    {!!label && (
      <View style={[styles.pill, isRoomy && styles.widePill, { backgroundColor: labelColor || palette.labelBg }]}>
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  line: { flexShrink: 1, maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { ...fontStyles.CircularStdMedium, flexShrink: 1, fontSize: 16, color: palette.textBlack },
  pill: { maxWidth: 120, borderRadius: 12, paddingHorizontal: 8, paddingVertical: 1 },
  wrapping: { flexWrap: 'wrap', rowGap: 2 },
  widePill: { maxWidth: '100%' },
  label: { fontSize: 13, color: palette.pureWhite },
});
