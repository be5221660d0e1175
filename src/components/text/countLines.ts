import type { TextProps } from 'react-native';

/** Props for a `Text` that report its line count (up to `numberOfLines`) on each layout. */
export const countLines = (onCount: (lines: number) => void): TextProps => ({
  onTextLayout: ({ nativeEvent }) => onCount(nativeEvent.lines.length),
});
