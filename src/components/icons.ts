import type Ionicons from '@expo/vector-icons/Ionicons';

/** The name of an icon in the app's main icon font. */
export type IconName = keyof typeof Ionicons.glyphMap;
