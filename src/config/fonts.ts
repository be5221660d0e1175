import type { TextStyle } from 'react-native';

import { isIoS } from '@/platform/os';

const weights: [RegExp, TextStyle['fontWeight']][] = [
  [/Thin/, '100'],
  [/Light/, '300'],
  [/Medium/, '500'],
  [/ExtraBold/, '800'],
  [/Bold/, '700'],
  [/Black/, '900'],
];

/** No font files are bundled: the system font gets the weight and style implied by the family name. */
const textStyle = (family: string): TextStyle => ({
  fontWeight: weights.find(([name]) => name.test(family))?.[1] ?? '400',
  fontStyle: family.endsWith('Italic') ? 'italic' : 'normal',
});

export const fontStyles = {
  LatoBold: textStyle('CircularStd-Medium'),
  LatoRegular: textStyle('CircularStd-Book'),
  LatoMedium: textStyle('CircularStd-Medium'),
  CircularStdLight: textStyle(isIoS ? 'CircularSpotifyText-Light' : 'CircularStd-Light'),
  CircularStdLightItalic: textStyle('CircularStd-LightItalic'),
  CircularStdMedium: textStyle('CircularStd-Medium'),
  CircularStdMediumtalic: textStyle('CircularStd-MediumItalic'),
  CircularStdBlack: textStyle('CircularStd-Black'),
  CircularStdBlackItalic: textStyle('CircularStd-BlackItalic'),
  CircularStdBold: textStyle('CircularStd-Bold'),
  CircularStdBoldItalic: textStyle('CircularStd-BoldItalic'),
  CircularStdBook: textStyle('CircularStd-Book'),
  CircularStdBokItalic: textStyle('CircularStd-BookItalic'),
  LaresseitBold: textStyle('Larsseit-Bold'),
  LaresseitBoldItalic: textStyle('Larsseit-BoldItalic'),
  LaresseitExtraBold: textStyle('Larsseit-ExtraBold'),
  LaresseitExtraBoldItalic: textStyle('Larsseit-ExtraBoldItalic'),
  LaresseitLight: textStyle('Larsseit-Light'),
  LaresseitItalic: textStyle('Larsseit-Italic'),
  LaresseitLightItalic: textStyle('Larsseit-LightItalic'),
  LaresseitMedium: textStyle('Larsseit-Medium'),
  LaresseitMediumItalic: textStyle('Larsseit-MediumItalic'),
  LaresseitThin: textStyle('Larsseit-Thin'),
  LaresseitThinItalic: textStyle('Larsseit-ThinItalic'),
  Laresseit: textStyle('Larsseit'),
  ProximaNovaRegular: textStyle('ProximaNova-Regular'),
  ProximaNovaBold: textStyle('ProximaNova-Bold'),
  DomineBold: textStyle(isIoS ? 'CircularStd-Medium' : 'Domine-Bold'),
} as const;
