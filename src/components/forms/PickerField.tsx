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
  /** Shows the icon and the placeholder in the brand's colour, for a field that adds to a list. */
  isAction?: boolean;
  /** Smaller, so that two fields and a button fit in one row. */
  compact?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

type BoxProps = Omit<PickerFieldProps, 'style'> & { text: string | undefined; isActive?: boolean };

/** Looks like a `FormField`, with a chevron. */
export function PickerBox(props: BoxProps) {
  const { label, placeholder, showsLabel, icon, text, disabled, isActive, isAction, compact } = props;
  const wording = useWording();
  const floats = showsLabel || (!!text && !placeholder);
  return (
    <View style={[styles.box, compact && styles.compact, isActive && styles.active, disabled && styles.disabled]}>
      {icon && <Ionicons name={icon} size={24} color={isAction ? themeColors.primary_color : palette.grayLight} />}
      <Text
        numberOfLines={2}
        style={[
          styles.text,
          compact && styles.compactText,
          (!text || disabled) && styles.muted,
          isAction && styles.action,
        ]}
      >
        {text || wording(placeholder ?? label)}
      </Text>
      {!disabled && !isAction && <Ionicons name="chevron-down" size={compact ? 16 : 20} color={palette.grayLight} />}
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
  compact: { minHeight: 44, gap: 0, paddingLeft: 8, paddingRight: 4, borderRadius: 8 },
  compactText: { fontSize: 14 },
  action: { ...textStyles.label, color: themeColors.primary_color },
  active: { borderColor: themeColors.primary_color },
  disabled: { backgroundColor: palette.itemSep },
  text: { ...textStyles.body, flex: 1 },
  muted: { color: palette.hint },
});
