import type { ReactNode } from 'react';
import { configureFonts, DefaultTheme, ThemeProvider } from 'react-native-paper';

import { palette } from '@/config/palette';

/** The theme for react-native-paper. All of its text variants use the regular font weight. */
export const theme = {
  // The same object as `MD3LightTheme`, a name that Paper's Babel plugin lacks: importing it would load all of Paper
  // (react-native-paper 5.15.4).
  ...DefaultTheme,
  roundness: 2,
  fonts: configureFonts({ config: { fontWeight: '400' } }),
  colors: {
    ...DefaultTheme.colors,
    primary: palette.black,
    accent: '#FF3545',
    background: '#ffffff',
    text: '#000000',
    onSurfaceVariant: palette.hint,
    secondaryContainer: '#ffffff',
  },
};

/**
 * Goes around whatever comes from react-native-paper. Around the whole app, it would evaluate Paper's tables of colours
 * before the first post.
 */
export const PaperTheme = ({ children }: { children: ReactNode }) => (
  <ThemeProvider theme={theme}>{children}</ThemeProvider>
);
