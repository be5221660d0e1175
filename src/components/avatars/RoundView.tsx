import { StyleSheet, View, type ViewProps } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { Text } from '../text/Text';
import { letterColors } from './letterColors';
import { ring } from './ring';

type Props = ViewProps & {
  char?: string | number;
  color?: string;
  backgroundColor?: string;
  /** The diameter, without the ring. */
  size?: number;
  fontSize?: number;
  borderColor?: string;
  showBorder?: boolean;
  /** Don't uppercase the letter. */
  keepsCase?: boolean;
};

const colorOf = (char: string | number) => letterColors[String(char).toLowerCase()] ?? letterColors.a;

/** An initial in a circle coloured by its letter. Renders nothing without a letter. */
export function RoundView(props: Props) {
  const { char, color, backgroundColor, size = 25, fontSize = 12, ...more } = props;
  const { borderColor, showBorder = false, keepsCase, ...rest } = more;
  if (char === undefined || char === '') return null;
  return (
    <View
      {...rest}
      style={[
        styles.disc,
        { borderColor: borderColor || palette.white, backgroundColor: backgroundColor || colorOf(char) },
        ring(size, showBorder),
        rest.style,
      ]}
    >
      <Text style={[styles.letter, { color: color || palette.white, fontSize }]}>
        {typeof char === 'string' && !keepsCase ? char.toUpperCase() : char}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  letter: fontStyles.CircularStdMedium,
});
