import type { TextStyle } from 'react-native';

/** Style for a borderless multiline field that grows with its text, in browsers too. */
export const bareField = { padding: 0, outlineWidth: 0, outlineStyle: 'solid', fieldSizing: 'content' } as TextStyle;
