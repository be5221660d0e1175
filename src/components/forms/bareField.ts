import type { TextStyle } from 'react-native';

/** A field of several lines without a frame of its own. It grows with its text, in a browser too. */
export const bareField = { padding: 0, outlineWidth: 0, outlineStyle: 'solid', fieldSizing: 'content' } as TextStyle;
