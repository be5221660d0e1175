import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { SectionOf } from '../design';
import { inPairs } from '../rules';
import { BarCard, BesideCard } from './BarCard';
import { usePaint } from './context';
import { PictureCard } from './PictureCard';
import { layout } from './pieces';

const cardTypes = { picture: PictureCard, beside: BesideCard, bar: BarCard };

export function Cards(section: SectionOf<'cards'>) {
  const { as, card, items, size: [wanted] = [0] } = section;
  const window = useWindowDimensions().width;
  const { cycled } = usePaint();
  const Card = cardTypes[card];

  const points = wanted < 0 ? window + wanted : wanted <= 1 ? window * wanted : wanted;
  const width = card === 'picture' ? points || undefined : as === 'row' ? 260 : undefined;
  const frame = as === 'grid' ? styles.cell : [{ width }, as === 'column' && !!width && styles.centered];
  const cards = items.map((item, index) => (
    <View key={item.id} style={frame}>
      <Card
        {...section}
        item={item}
        tint={cycled(index)}
        fill={section.fill === 'cycle' ? cycled(index) : section.fill}
      />
    </View>
  ));

  if (as === 'row') {
    return (
      <View style={styles.roomForShadows}>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={[layout.list, styles.row]}>
          {cards}
        </ScrollView>
      </View>
    );
  }
  return (
    <View style={layout.list}>
      {as === 'column'
        ? cards
        : inPairs(cards).map((pair, row) => (
            <View key={row} style={styles.pair}>
              {pair}
            </View>
          ))}
    </View>
  );
}

const styles = StyleSheet.create({
  centered: { alignSelf: 'center' },
  cell: { width: '48%' },
  pair: { flexDirection: 'row', justifyContent: 'space-between' },
  roomForShadows: { marginVertical: -8 },
  row: { paddingVertical: 8 },
});
