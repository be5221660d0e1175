import { configureFonts, MD3LightTheme } from 'react-native-paper';

import { palette } from '@/config/palette';

/** How the UI library's own components look: every weight of theirs is drawn in the regular one. */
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
