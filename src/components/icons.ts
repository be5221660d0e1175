import type Ionicons from '@expo/vector-icons/Ionicons';

/** A picture of the app's main icon font. */
export type IconName = keyof typeof Ionicons.glyphMap;
