import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';

import type { Glyph, SectionOf } from '../design';
import { usePaint, useSample } from './context';
import { Box, Icon, Label, layout, Rule } from './pieces';

type Props = SectionOf<'tabs'>;
type TabProps = Pick<Props, 'as'> & { name: string; glyph?: Glyph; isSelected: boolean };

function Tab({ as, name, glyph, isSelected }: TabProps) {
  const { paint } = usePaint();
  if (as === 'glow' || as === 'line') {
    return (
      <Box
        fill={as === 'glow' && isSelected ? ['band', '#008000'] : undefined}
        style={[layout.middle, styles.underlined, { borderColor: isSelected ? paint('accent') : 'transparent' }]}
      >
        <Label as="label" color={as === 'line' && isSelected ? 'accent' : undefined}>
          {name}
        </Label>
      </Box>
    );
  }
  const fills = { pills: isSelected ? 'band' : 'accent', capsule: isSelected ? 'page' : undefined } as const;
  return (
    <Box fill={fills[as]} style={[styles.pill, as === 'pills' && styles.widePill]}>
      {glyph && <Icon name={glyph} size={22} />}
      {(isSelected || as === 'pills') && <Label as="label">{name}</Label>}
    </Box>
  );
}

export function Tabs({ as, tabs, glyphs, scrolls }: Props) {
  const { render } = useSample();
  const names = Object.keys(tabs);
  const [selected, setSelected] = useState(names[0]!);
  const isSpread = as === 'glow' || as === 'line';
  const content = render(tabs[selected] ?? []);

  return (
    <View style={scrolls ? layout.fill : styles.stacked}>
      <Box fill={as === 'glow' || as === 'capsule' ? 'band' : undefined} style={as === 'capsule' && styles.capsule}>
        <View role="tablist" style={[styles.bar, isSpread ? styles.spread : as === 'pills' && styles.apart]}>
          {names.map((name, index) => (
            <Touchable
              key={name}
              role="tab"
              label={name}
              aria-selected={name === selected}
              onPress={() => setSelected(name)}
              style={isSpread && layout.fill}
            >
              <Tab as={as} name={name} glyph={glyphs?.[index]} isSelected={name === selected} />
            </Touchable>
          ))}
        </View>
        {as === 'line' && <Rule />}
      </Box>
      {scrolls ? (
        <ScrollView key={selected} style={layout.fill} contentContainerStyle={[styles.stacked, styles.padded]}>
          {content}
        </ScrollView>
      ) : (
        <View key={selected} style={styles.stacked}>
          {content}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stacked: { gap: 16 },
  padded: { paddingVertical: 20 },
  bar: { flexDirection: 'row', justifyContent: 'space-between' },
  spread: { paddingHorizontal: 20 },
  apart: { justifyContent: 'space-evenly' },
  capsule: { alignSelf: 'center', minWidth: 200, padding: 8, borderRadius: 30 },
  underlined: { minHeight: 48, borderBottomWidth: 3 },
  pill: { ...layout.middle, minHeight: 44, flexDirection: 'row', gap: 8, paddingHorizontal: 16, borderRadius: 25 },
  widePill: { minWidth: 140, minHeight: 50, flexDirection: 'row-reverse' },
});
