import Ionicons from '@expo/vector-icons/Ionicons';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import type { IconName } from '../icons';
import { Text } from '../text/Text';
import { Touchable } from './Touchable';

type Props = { label: string; icon?: IconName; onPress: () => void; style?: StyleProp<ViewStyle> };

/** A dashed box that takes the place of a form's missing image or empty list. */
export const AddBox = ({ label, icon = 'add-circle-outline', onPress, style }: Props) => (
  <Touchable label={label} onPress={onPress} style={[styles.box, style]}>
    <Ionicons name={icon} size={28} color={themeColors.primary_color} />
    <Text style={styles.label}>{label}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  box: {
    minHeight: 96,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 12,
    borderColor: palette.gray,
    backgroundColor: palette.white,
  },
  label: { ...textStyles.label, paddingHorizontal: 8, textAlign: 'center' },
});
