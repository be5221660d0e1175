import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';

import type { Color, SectionOf } from '../design';
import { pollShares } from '../rules';
import { usePaint } from './context';
import { Box, Icon, Label, layout } from './pieces';

export function Poll({ question, options }: SectionOf<'poll'>) {
  const { paint } = usePaint();
  const [chosen, setChosen] = useState<number>();
  const shares =
    chosen === undefined
      ? []
      : pollShares(
          options.map(({ votes }) => votes),
          chosen,
        );
  return (
    <Box fill="surface" style={[layout.card, styles.edges]}>
      <Label as="label">{question}</Label>
      {options.map(({ title }, index) => {
        const isChosen = index === chosen;
        const share = shares[index];
        const color = isChosen ? '#ffffff' : paint('accent');
        return (
          <Touchable
            key={title}
            role="checkbox"
            label={share ? `${title}, ${share}` : title}
            aria-checked={isChosen}
            onPress={() => setChosen(isChosen ? undefined : index)}
            style={[styles.option, { borderColor: color }]}
          >
            {/* Translucent, so that text across the fill's edge stays readable. */}
            {share && <View style={[styles.share, { width: share as `${number}%`, backgroundColor: `${color}47` }]} />}
            <View style={[layout.row, styles.optionTexts]}>
              <Label numberOfLines={1} color={isChosen ? 'accent' : undefined} style={layout.fill}>
                {title}
              </Label>
              {isChosen && <Icon name="checkmark-circle" color="accent" />}
              {share && (
                <Label as="label" color={isChosen ? 'accent' : undefined}>
                  {share}
                </Label>
              )}
            </View>
          </Touchable>
        );
      })}
    </Box>
  );
}

function Question({ question, answer, fill }: { question: string; answer: string; fill: Color }) {
  const [isShown, setIsShown] = useState(false);
  const label = isShown ? 'Hide answer' : 'Show answer';
  return (
    <Box fill={fill} style={[layout.card, layout.raised]}>
      <Label as="label">{question}</Label>
      {isShown && <Label>{`Correct Answer: ${answer}`}</Label>}
      <Touchable label={label} aria-expanded={isShown} onPress={() => setIsShown(!isShown)}>
        <Box fill="accent" style={[layout.middle, styles.button]}>
          <Label as="label">{label}</Label>
        </Box>
      </Touchable>
    </Box>
  );
}

export const Questions = ({ questions, fill }: SectionOf<'questions'>) => (
  <View style={layout.list}>
    {questions.map((one) => (
      <Question key={one.question} {...one} fill={fill} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  edges: { marginHorizontal: 16 },
  option: { justifyContent: 'center', borderWidth: 1, borderRadius: 8, overflow: 'hidden' },
  optionTexts: { paddingHorizontal: 12 },
  share: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  button: { minHeight: 44, borderRadius: 8 },
});
