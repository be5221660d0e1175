import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import type { IconName } from '../icons';
import { Touchable } from './Touchable';

type Props = {
  /** An Ionicons name, or an element for any other icon. */
  icon: IconName | ReactElement;
  /** For screen readers. */
  label: string;
  size?: number;
  color?: string;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

export const IconButton = ({ icon, label, size = 24, color, disabled, onPress, style }: Props) => (
  <Touchable label={label} disabled={disabled} onPress={onPress} style={[styles.button, style]}>
    {typeof icon === 'string' ? <Ionicons name={icon} size={size} color={color} /> : icon}
  </Touchable>
);

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center' } });
