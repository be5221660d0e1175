import type { TextStyle } from 'react-native';

import { fontStyles } from './fonts';
import { palette } from './palette';

const { CircularStdBold: bold, CircularStdMedium: medium } = fontStyles;

/** The type scale. Use it wherever a design doesn't call for a size of its own. */
export const textStyles = {
  /** A page's headline. */
  title: { ...bold, fontSize: 24, lineHeight: 30, color: palette.textBlack },
  /** The title of a section, sheet or dialog. */
  heading: { ...medium, fontSize: 18, lineHeight: 24, color: palette.textBlack },
  /** The title of a card, row or group of fields. */
  label: { ...medium, fontSize: 16, lineHeight: 22, color: palette.textBlack },
  body: { fontSize: 16, lineHeight: 22, color: palette.textBlack },
  /** Secondary text, such as the line under a label. */
  note: { fontSize: 14, lineHeight: 20, color: palette.grayLight },
  /** Timestamps, counters and hints. */
  caption: { fontSize: 12, lineHeight: 16, color: palette.grayLight },
} as const satisfies Record<string, TextStyle>;
