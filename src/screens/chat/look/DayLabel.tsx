import { StyleSheet, Text, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { themeOf } from './themes';

type Props = { text: string; isInterestBased?: boolean };

/** A date label, used between messages and floating above them. It also says that there are no messages. */
export function DayLabel({ text, isInterestBased }: Props) {
  const { label } = themeOf(isInterestBased);
  return (
    <View pointerEvents="none" style={[styles.box, !!label && [styles.raised, { backgroundColor: label }]]}>
      <Text style={label ? styles.onLabel : styles.grey}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'center', marginTop: 12, marginBottom: 4, paddingHorizontal: 12, paddingVertical: 4 },
  raised: { borderRadius: 12, boxShadow: '0 1px 1px rgba(0, 0, 0, 0.12)' },
  onLabel: { ...fontStyles.CircularStdMedium, fontSize: 12, lineHeight: 16, color: palette.blackVarient },
  grey: { fontSize: 14, color: palette.hint },
});
