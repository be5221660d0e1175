import type { TextProps } from 'react-native';

/** Browsers have no `onTextLayout`, so the line count is derived from the height. */
export const countLines = (onCount: (lines: number) => void): TextProps => ({
  onLayout({ nativeEvent }) {
    const { layout, target } = nativeEvent as typeof nativeEvent & { target: Element };
    onCount(Math.round(layout.height / parseFloat(getComputedStyle(target).lineHeight)));
  },
});
