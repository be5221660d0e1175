import type { StyleProp, TextStyle } from 'react-native';

import { groupIndian } from '@/lib/format/numbers';
import { Text } from './Text';

type Props = { number?: number; textStyle?: StyleProp<TextStyle> };

/** A count without its sign, and a blank that parts it from what follows. */
export const NumberFormatComp = ({ number, textStyle }: Props) => (
  <Text style={textStyle}>{number === undefined ? '' : groupIndian(Math.abs(number), 2)} </Text>
);
