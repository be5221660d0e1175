import { StyleSheet, Text, type TextProps } from 'react-native';

import { palette } from '@/config/palette';

import { readHtml } from '@/lib/readHtml';

/** Renders HTML as styled text. The HTML is untrusted, so it is parsed and never injected. */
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
