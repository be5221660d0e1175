import Ionicons from '@expo/vector-icons/Ionicons';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import { Touchable } from '../buttons/Touchable';
import type { IconName } from '../icons';
import { useWording } from '../text/wording';
import { FloatingLabel, labelRoom } from './FloatingLabel';

/** Props shared by the fields that open a picker. */
export type PickerFieldProps = {
  /** A floating label. With a placeholder, it is only used for screen readers and as the picker's title. */
  label: string;
  placeholder?: string;
  /** Shows the label as well as the placeholder. */
  showsLabel?: boolean;
  icon?: IconName;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

type BoxProps = Omit<PickerFieldProps, 'style'> & { text: string | undefined; isActive?: boolean };

/** Looks like a `FormField`, with a chevron. */
export function PickerBox({ label, placeholder, showsLabel, icon, text, disabled, isActive }: BoxProps) {
  const wording = useWording();
  const floats = showsLabel || (!!text && !placeholder);
  return (
    <View style={[styles.box, isActive && styles.active, disabled && styles.disabled]}>
      {icon && <Ionicons name={icon} size={24} color={palette.grayLight} />}
      <Text numberOfLines={2} style={[styles.text, (!text || disabled) && styles.muted]}>
        {text || wording(placeholder ?? label)}
      </Text>
      {!disabled && <Ionicons name="chevron-down" size={20} color={palette.grayLight} />}
      {floats && <FloatingLabel label={label} disabled={disabled} />}
    </View>
  );
}

/** A form field that shows a value and opens a picker when pressed. */
export function PickerField({ style, onPress, ...box }: BoxProps & PickerFieldProps & { onPress: () => void }) {
  const label = useWording()(box.label);
  return (
    <Touchable
      label={box.text ? `${label}: ${box.text}` : label}
      disabled={box.disabled}
      onPress={onPress}
      style={[styles.opaque, (!box.placeholder || box.showsLabel) && labelRoom, style]}
    >
      <PickerBox {...box} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // A disabled field's value must stay readable.
  opaque: { opacity: 1 },
  box: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingLeft: 15,
    paddingRight: 12,
    paddingVertical: 5,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.inputBorder,
    backgroundColor: palette.pureWhite,
  },
  active: { borderColor: themeColors.primary_color },
  disabled: { backgroundColor: palette.itemSep },
  text: { ...textStyles.body, flex: 1 },
  muted: { color: palette.hint },
});
