import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';

import { Section } from './Section';
import type { Badge } from './status';

/** `color` must be a six-digit hex colour. */
export const StatusBadge = ({ text, color, small = false }: Badge & { small?: boolean }) => (
  <View style={[styles.badge, { borderColor: color, backgroundColor: color + (small ? '1A' : '0D') }]}>
    <Text style={[styles.text, small && styles.small, { color }]}>{text}</Text>
  </View>
);

export const Status = ({ badge }: { badge: Badge | undefined }) => (
  <Section icon="cellular" title="Status" aside={badge && <StatusBadge {...badge} />} />
);

const styles = StyleSheet.create({
  badge: { paddingHorizontal: 8, paddingVertical: 2, borderWidth: 1, borderRadius: 8 },
  text: { ...fontStyles.CircularStdBold, fontSize: 14, lineHeight: 20 },
  small: { fontSize: 11, lineHeight: 16 },
});
