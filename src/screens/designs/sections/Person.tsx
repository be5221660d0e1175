import { StyleSheet, View } from 'react-native';

import type { SectionOf } from '../design';
import { usePaint } from './context';
import { Drawing, Icon, Label, layout } from './pieces';

const sides = { center: 'center', left: 'flex-start', right: 'flex-end', beside: 'center' } as const;

export function Person(props: SectionOf<'person'>) {
  const { picture, shape = 'circle', place = 'center', overlaps, name, lines = [], rows = [] } = props;
  const { paint } = usePaint();
  const alignment = place === 'center' && layout.centered;
  return (
    <View style={layout.list}>
      <View style={place === 'beside' ? layout.row : styles.stacked}>
        {picture && (
          <View
            style={[
              shape !== 'wide' && { alignSelf: sides[place] },
              shape === 'ring' && [styles.dashes, { borderColor: paint('accent') }],
              overlaps && styles.overlapping,
            ]}
          >
            <Drawing picture={picture} style={styles[shape === 'ring' ? 'circle' : shape]} />
          </View>
        )}
        <View style={[styles.names, layout.shrink]}>
          {name && (
            <Label role="heading" as="title" style={alignment}>
              {name}
            </Label>
          )}
          {lines.map((line) => (
            <Label key={line} style={alignment}>
              {line}
            </Label>
          ))}
        </View>
      </View>
      {rows.map((row, index) => (
        <View key={index} style={layout.row}>
          {typeof row !== 'string' && <Icon name={row.glyph} size={24} color={row.color ?? 'accent'} />}
          <Label numberOfLines={1} style={layout.shrink}>
            {typeof row === 'string' ? row : row.text}
          </Label>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  stacked: { gap: 12 },
  names: { gap: 4 },
  circle: { width: 100, height: 100, borderRadius: 50, borderWidth: 3, borderColor: '#ffffff' },
  square: { width: 160, height: 160, borderRadius: 16 },
  wide: { height: 300, borderRadius: 16 },
  dashes: { padding: 6, borderWidth: 2, borderRadius: 58, borderStyle: 'dashed' },
  overlapping: { marginTop: -70 },
});
