import Ionicons from '@expo/vector-icons/Ionicons';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewProps, type ViewStyle } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import type { IconName } from '../icons';
import { Text } from '../text/Text';
import { useWording } from '../text/wording';
import { IconButton } from './IconButton';
import { Touchable } from './Touchable';

type Props = {
  label: string;
  icon?: IconName;
  selected?: boolean;
  /** "radio" for one choice out of several, "checkbox" for any number. */
  role?: 'button' | 'radio' | 'checkbox';
  /** For screen readers. */
  hint?: string;
  disabled?: boolean;
  /** Colour of the label and the icons. */
  color?: string;
  numberOfLines?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
} & (
  | { onPress?: () => void; onRemove?: never; removeLabel?: never }
  | { onPress?: never; onRemove: () => void; removeLabel?: string }
);

/** A filter, choice or tag. It is pressable with `onPress`, has a remove button with `onRemove`, or is only a label. */
export function Chip(props: Props) {
  const { label, icon, selected = false, role = 'button', numberOfLines = 1, onPress, onRemove } = props;
  const { color = selected ? palette.pureWhite : palette.textBlack, removeLabel = `Remove ${label}` } = props;
  const wording = useWording();
  const chip = (
    <View style={[styles.chip, !onPress && styles.tag, selected && styles.selected, props.style]}>
      {icon && <Ionicons aria-hidden name={icon} size={14} color={color} />}
      <Text numberOfLines={numberOfLines} style={[styles.label, { color }, props.textStyle]}>
        {label}
      </Text>
      {onRemove && (
        <IconButton icon="close" label={removeLabel} size={18} color={color} onPress={onRemove} style={styles.remove} />
      )}
    </View>
  );
  if (!onPress) return <View style={styles.target}>{chip}</View>;
  return (
    <Touchable
      role={role}
      label={wording(label)}
      accessibilityHint={props.hint}
      aria-checked={role === 'button' ? undefined : selected}
      disabled={props.disabled}
      onPress={onPress}
      style={styles.target}
    >
      {chip}
    </Touchable>
  );
}

/** Lays out chips in lines that wrap. */
export const ChipRow = ({ style, ...rest }: ViewProps) => <View style={[styles.row, style]} {...rest} />;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  // The gap between lines of chips is part of the touch target.
  target: { maxWidth: '100%', minHeight: 44, justifyContent: 'center', paddingVertical: 4 },
  chip: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: palette.inputBorder,
    backgroundColor: palette.pureWhite,
  },
  tag: { borderColor: palette.grayVar3, backgroundColor: palette.grayVar3 },
  selected: { borderColor: themeColors.primary_color, backgroundColor: themeColors.primary_color },
  label: { ...fontStyles.CircularStdMedium, flexShrink: 1, paddingVertical: 5, fontSize: 14, lineHeight: 20 },
  remove: { marginVertical: -7, marginLeft: -12, marginRight: -16 },
});
