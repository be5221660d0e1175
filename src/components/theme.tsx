import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { configureFonts, MD3LightTheme, type PaperProvider } from 'react-native-paper';

import { palette } from '@/config/palette';

import type { IconName } from './icons';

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

export const settings: ComponentProps<typeof PaperProvider>['settings'] = {
  icon: ({ name, ...icon }) => <Ionicons name={name as IconName} {...icon} />,
};
