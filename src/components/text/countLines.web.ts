import type { TextProps } from 'react-native';

/** A browser tells of the text's height alone. */
export const countLines = (tell: (lines: number) => void): TextProps => ({
  onLayout({ nativeEvent }) {
    const { layout, target } = nativeEvent as typeof nativeEvent & { target: Element };
    tell(Math.round(layout.height / parseFloat(getComputedStyle(target).lineHeight)));
  },
});
