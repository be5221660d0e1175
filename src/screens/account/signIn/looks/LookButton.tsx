import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { textStyles } from '@/config/textStyles';

type Props = {
  label: string;
  ink: string;
  /** Without a fill or a border, the button is only text. */
  fill?: string;
  hasBorder?: boolean;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

export function LookButton({ label, ink, fill, hasBorder, style, ...press }: Props) {
  const wording = useWording();
  return (
    <Touchable
      label={wording(label)}
      style={[
        styles.button,
        (!!fill || hasBorder) && styles.large,
        { backgroundColor: fill, borderColor: ink, borderWidth: hasBorder ? 1 : 0 },
        style,
      ]}
      {...press}
    >
      <Text style={[styles.label, { color: ink }]}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  large: { minHeight: 52, paddingHorizontal: 12, borderRadius: 12 },
  label: { ...textStyles.label, textAlign: 'center', fontVariant: ['tabular-nums'] },
});
