import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { capitalize } from '@/lib/format/words';

import { type Design, idOf, type SectionOf } from '../design';
import { useSample } from './context';
import { Box, Label, layout } from './pieces';

function Pages({ design }: { design: Design }) {
  const { open } = useSample();
  return (
    <View style={styles.variant}>
      {design.variant && <Label as="caption">{design.variant}</Label>}
      <View style={styles.buttons}>
        {Object.keys(design.pages).map((name) => (
          <Touchable
            key={name}
            label={`${idOf(design)}: ${capitalize(name)}`}
            onPress={() => open(name, undefined, idOf(design))}
            style={layout.middle}
          >
            <Box fill="page" style={styles.button}>
              <Label as="label" style={layout.small}>
                {capitalize(name)}
              </Label>
            </Box>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

/** The list of designs, with the variants of a design on one card. */
export const Index = ({ designs }: SectionOf<'index'>) => (
  <View style={[layout.list, styles.list]}>
    <View style={styles.variant}>
      <Label role="heading" as="title">
        Sample designs
      </Label>
      <Label as="note">How a community’s app can look. The communities, people, prices and news are invented.</Label>
    </View>
    {[...new Set(designs.map(({ name }) => name))].map((name) => {
      const variants = designs.filter((design) => design.name === name);
      return (
        <Box key={name} fill="surface" style={[layout.card, styles.card]}>
          <View>
            <Label role="heading" as="heading">
              {name}
            </Label>
            <Label as="note">{variants[0]?.shows}</Label>
          </View>
          {variants.map((design) => (
            <Pages key={idOf(design)} design={design} />
          ))}
        </Box>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  list: { paddingTop: 20, gap: 12 },
  card: { gap: 8, paddingBottom: 12 },
  variant: { gap: 4 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  button: { paddingHorizontal: 12, paddingVertical: 8, borderRadius: 8, borderWidth: 1, borderColor: '#d5d7de' },
});
