import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { Text } from '../text/Text';

type Props = { ref?: Ref<ViewInstance>; label: string; required?: boolean; children: ReactNode };

/** A label above a field, with a red asterisk if the field is required. */
export const Labelled = ({ ref, label, required, children }: Props) => (
  <View ref={ref} style={styles.group}>
    <View accessible style={styles.label}>
      <Text style={styles.text}>{label}</Text>
      {required && <Text style={styles.star}>*</Text>}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  group: { gap: 8 },
  label: { flexDirection: 'row', gap: 4 },
  text: { ...textStyles.label, flexShrink: 1 },
  star: { ...textStyles.label, color: palette.danger },
});
