import type { StyleProp, TextStyle } from 'react-native';

import { groupIndian } from '@/lib/format/numbers';

import { Text } from './Text';

type Props = { number?: number; textStyle?: StyleProp<TextStyle> };

/** Renders a number's absolute value, followed by a space. */
export const NumberFormatComp = ({ number, textStyle }: Props) => (
  <Text style={textStyle}>{number === undefined ? '' : groupIndian(Math.abs(number), 2)} </Text>
);
