import type { TextProps } from 'react-native';

/** For a text: tells how many lines it takes, up to its limit, whenever that can have changed. */
export const countLines = (tell: (lines: number) => void): TextProps => ({
  onTextLayout: ({ nativeEvent }) => tell(nativeEvent.lines.length),
});
