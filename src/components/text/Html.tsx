import { StyleSheet, Text, type TextProps } from 'react-native';

import { palette } from '@/config/palette';
import { readHtml } from '@/lib/readHtml';

import { openWebLink } from '../messages/openWebLink';

type Props = TextProps & { children: string; /** Makes links pressable. */ withLinks?: boolean };

/** Renders HTML as styled text. The HTML is untrusted, so it is parsed and never injected. */
export const Html = ({ children, withLinks = false, style, ...rest }: Props) => (
  <Text {...rest} style={[styles.text, style]}>
    {readHtml(children).map(({ text, bold, italic, href }, index) => {
      const link = withLinks && !!href && { role: 'link' as const, onPress: () => void openWebLink(href) };
      return (
        <Text key={index} {...link} style={[bold && styles.bold, italic && styles.italic, link && styles.link]}>
          {text}
        </Text>
      );
    })}
  </Text>
);

const styles = StyleSheet.create({
  text: { color: palette.black },
  bold: { fontWeight: '700' },
  italic: { fontStyle: 'italic' },
  link: { color: palette.blue, textDecorationLine: 'underline' },
});
