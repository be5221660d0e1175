// The HTML is untrusted, so it is parsed and never injected.
import { type StyleProp, StyleSheet, Text, type TextProps, type TextStyle, View } from 'react-native';

import { palette } from '@/config/palette';
import { typedLink } from '@/lib/format/links';
import { readHtml, readHtmlBlocks, type TextRun } from '@/lib/readHtml';

import { openLinkOrWarn } from '../messages/openLinkOrWarn';

function Run({ run, hasLinks = false }: { run: TextRun; hasLinks?: boolean }) {
  const url = hasLinks && run.href ? typedLink(run.href) : undefined;
  return (
    <Text
      {...(url && { role: 'link', onPress: () => void openLinkOrWarn(url) })}
      style={[run.bold && styles.bold, run.italic && styles.italic, run.underline && styles.line, !!url && styles.link]}
    >
      {run.text}
    </Text>
  );
}

/** Renders HTML as one text that `numberOfLines` can truncate. For rows and cards: its links aren't pressable. */
export const Html = ({ children, style, ...rest }: TextProps & { children: string }) => (
  <Text {...rest} style={[styles.text, style]}>
    {readHtml(children).map((run, index) => (
      <Run key={index} run={run} />
    ))}
  </Text>
);

type BlocksProps = { children: string; linesPerBlock?: number; textStyle?: StyleProp<TextStyle> };

/** Renders HTML as paragraphs, headings and lists, with pressable links. */
export const HtmlBlocks = ({ children, linesPerBlock, textStyle }: BlocksProps) => (
  <View style={styles.blocks}>
    {readHtmlBlocks(children).map(({ runs, level, marker, depth }, index) => (
      <View key={index} style={[styles.block, depth > 1 && { marginLeft: 24 * (Math.min(depth, 4) - 1) }]}>
        {(depth > 0 || !!marker) && <Text style={[styles.text, textStyle, styles.marker]}>{marker}</Text>}
        <Text
          role={level ? 'heading' : undefined}
          numberOfLines={linesPerBlock}
          style={[styles.text, textStyle, styles.body, !!level && (level < 3 ? styles.heading : styles.subheading)]}
        >
          {runs.map((run, position) => (
            <Run key={position} run={run} hasLinks />
          ))}
        </Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  text: { color: palette.black },
  bold: { fontWeight: '700' },
  italic: { fontStyle: 'italic' },
  line: { textDecorationLine: 'underline' },
  link: { color: palette.hyperLink, textDecorationLine: 'underline' },
  blocks: { gap: 8 },
  block: { flexDirection: 'row' },
  marker: { minWidth: 24, paddingRight: 4 },
  body: { flex: 1 },
  heading: { marginTop: 4, fontSize: 19, lineHeight: 26, fontWeight: '700' },
  subheading: { marginTop: 4, fontSize: 16, lineHeight: 22, fontWeight: '700' },
});
