import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

/** A section's title, with its actions at the right. */
export const SectionBar = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.bar}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

export function ViewAll({ label, onPress }: { label: string; onPress: () => void }) {
  const wording = useWording();
  return (
    <Touchable label={wording(label)} onPress={onPress} style={styles.all}>
      <Text style={styles.allLabel}>{label}</Text>
      <Ionicons name="chevron-forward" size={16} color={themeColors.primary_color} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: 44, flexDirection: 'row', alignItems: 'center', marginTop: 8, paddingLeft: 16, paddingRight: 8 },
  title: { ...textStyles.label, flex: 1 },
  all: { flexDirection: 'row', alignItems: 'center', gap: 2, paddingHorizontal: 4 },
  allLabel: { ...textStyles.label, fontSize: 14, color: themeColors.primary_color },
});
