import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';

import type { Color, SectionOf } from '../design';
import { useSample } from './context';
import { Box, Fact, Icon, Label, layout } from './pieces';

type Props = SectionOf<'folds'>;

function Fold({ tag, tagFill, sections, title, line, inside }: Props['folds'][number] & { tagFill?: Color }) {
  const { render } = useSample();
  const [isOpen, setIsOpen] = useState(false);
  const label = [title, typeof tag === 'string' ? tag : line].filter(Boolean).join(', ');
  return (
    <Box fill="surface" style={[styles.card, layout.raised, !!tag && styles.tagged]}>
      {tag && (
        <Box fill={tagFill} style={styles.tag}>
          {typeof tag === 'string' ? (
            <Label as="label" color="accent" numberOfLines={2}>
              {tag}
            </Label>
          ) : (
            <Fact line={tag} />
          )}
        </Box>
      )}
      {sections && <View style={styles.head}>{render(sections)}</View>}
      <Touchable
        label={label}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={[layout.row, styles.toggle]}
      >
        <View style={layout.texts}>
          <Label as="label" numberOfLines={1}>
            {title}
          </Label>
          {line && <Label as="note">{line}</Label>}
        </View>
        <Icon name={isOpen ? 'chevron-up-circle-outline' : 'chevron-down-circle-outline'} size={24} />
      </Touchable>
      {isOpen && <View style={styles.inside}>{render(inside)}</View>}
    </Box>
  );
}

export const Folds = ({ folds, tagFill }: Props) => (
  <View style={layout.list}>
    {folds.map((fold, index) => (
      <Fold key={index} {...fold} tagFill={tagFill} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: { borderRadius: 16 },
  tagged: { marginTop: 15 },
  tag: {
    alignSelf: 'flex-start',
    marginTop: -15,
    marginHorizontal: 16,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: 8,
  },
  head: { paddingTop: 12, gap: 12 },
  toggle: { paddingHorizontal: 16, paddingVertical: 12 },
  inside: { paddingBottom: 16, gap: 12 },
});
