import { StyleSheet, View } from 'react-native';

import type { ServiceRecord } from '@/api/account/services';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { isOn, statusText } from '../kinds';

export function ActiveStatus({ service: { is_active } }: { service: ServiceRecord }) {
  const color = isOn(is_active) ? palette.gain : palette.loss;
  return (
    <View style={[styles.badge, { backgroundColor: `${color}1A` }]}>
      <Text style={[styles.text, { color }]}>{statusText(is_active)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { marginLeft: 'auto', paddingHorizontal: 12, paddingVertical: 4, borderRadius: 8 },
  text: { ...textStyles.label, fontSize: 14, lineHeight: 20 },
});
