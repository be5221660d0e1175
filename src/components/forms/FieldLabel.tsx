import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import type { IconName } from '../icons';
import { Text } from '../text/Text';

/** An icon and a label above a field or a list of fields. */
export const FieldLabel = ({ icon, text }: { icon?: IconName; text: string }) => (
  <View style={styles.row}>
    {icon && <Ionicons aria-hidden name={icon} size={20} color={palette.grayLight} />}
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 8 },
  text: { ...textStyles.label, flex: 1 },
});
