import { configureFonts, MD3LightTheme } from 'react-native-paper';

import { palette } from '@/config/palette';

/** The theme for react-native-paper. All of its text variants use the regular font weight. */
export const theme = {
  ...MD3LightTheme,
  roundness: 2,
  fonts: configureFonts({ config: { fontWeight: '400' } }),
  colors: {
    ...MD3LightTheme.colors,
    primary: palette.black,
    accent: '#FF3545',
    background: '#ffffff',
    text: '#000000',
    secondaryContainer: '#ffffff',
  },
};
