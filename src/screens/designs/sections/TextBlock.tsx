import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';

import type { SectionOf } from '../design';
import { usePaint, useSample } from './context';
import { Box, Icon, Label, layout, Rule } from './pieces';

export function TextBlock({ as, text, glyph, color, isCentered, link }: SectionOf<'text'>) {
  const { open } = useSample();
  const { paint } = usePaint();
  if (as === 'rule') return <Rule style={styles.edges} />;
  if (as === 'gap') return <View style={styles.gap} />;
  if (as === 'tab') {
    return (
      <View style={[styles.edges, styles.tab, { borderColor: paint(color ?? 'accent') }]}>
        <Label role="heading" as="heading">
          {text}
        </Label>
      </View>
    );
  }
  return (
    <View style={[styles.edges, styles.row, isCentered && layout.middle, as === 'note' && !glyph && styles.close]}>
      {glyph && <Icon name={glyph} size={24} color={color} />}
      <Label
        role={as === 'title' || as === 'heading' ? 'heading' : undefined}
        as={as === 'number' ? 'label' : as}
        color={color}
        style={[
          isCentered ? [layout.centered, layout.shrink] : layout.fill,
          as === 'number' && styles.underlined,
          as === 'heading' && styles.bold,
        ]}
      >
        {text}
      </Label>
      {link && (
        <Touchable label={`${link.label}: ${text}`} onPress={() => open(link.opens)} style={[styles.row, styles.link]}>
          <Label>{link.label}</Label>
          <Icon name="arrow-forward" size={22} />
        </Touchable>
      )}
    </View>
  );
}

export function Panel({ fill, shape, sections }: SectionOf<'panel'>) {
  const { render } = useSample();
  return (
    <Box fill={fill} style={[layout.sections, styles[shape]]}>
      {render(sections)}
    </Box>
  );
}

const styles = StyleSheet.create({
  edges: { marginHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  close: { marginTop: -8 },
  bold: { fontWeight: '700' },
  underlined: { textDecorationLine: 'underline' },
  link: { marginVertical: -10 },
  gap: { height: 24 },
  tab: { alignSelf: 'flex-start', paddingBottom: 4, borderBottomWidth: 3 },
  sheet: { paddingVertical: 24, borderTopLeftRadius: 28, borderTopRightRadius: 28 },
  card: { flexGrow: 0, marginHorizontal: 16, paddingVertical: 16, borderRadius: 12 },
  pill: { flexGrow: 0, alignSelf: 'center', width: '70%', paddingVertical: 8, borderRadius: 24 },
  header: { flexGrow: 0, paddingBottom: 24, borderBottomLeftRadius: 28, borderBottomRightRadius: 28 },
});
