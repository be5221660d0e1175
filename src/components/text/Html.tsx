import { StyleSheet, Text, type TextProps } from 'react-native';

import { palette } from '@/config/palette';

import { readHtml } from '@/lib/readHtml';

/** A text that arrives as HTML. It can hold what strangers wrote, so it is drawn, never inserted. */
export const Html = ({ children, style, ...rest }: TextProps & { children: string }) => (
  <Text {...rest} style={[styles.text, style]}>
    {readHtml(children).map(({ text, bold, italic }, index) => (
      <Text key={index} style={[bold && styles.bold, italic && styles.italic]}>
        {text}
      </Text>
    ))}
  </Text>
);

const styles = StyleSheet.create({
  text: { color: palette.black },
  bold: { fontWeight: '700' },
  italic: { fontStyle: 'italic' },
});
