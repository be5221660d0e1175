import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { useClock } from '@/lib/clock';

import type { BodyProps } from '../card';
import { votingStatus } from '../timeLeft';
import { type Choice, shareText } from './tally';
import { useVote } from './useVote';

type Props = Pick<BodyProps, 'item' | 'isShare'> & {
  choices: Choice[];
  showsResults: boolean;
  /** Renders an option's content; `styleOf` styles its box. */
  draw: (choice: Choice) => ReactNode;
  styleOf: (choice: Choice) => StyleProp<ViewStyle>;
  /** Screen reader text for a result that is otherwise shown only by colour. */
  remarkOn?: (choice: Choice) => string;
  /** Text with the number of participants. */
  turnout: string;
  indent: number;
};

function Status({ item }: Pick<Props, 'item'>) {
  const status = useClock((now) => votingStatus(item, now));
  if (!status) return null;
  return (
    <>
      <View style={styles.dot} />
      <Text style={styles.note}>{status}</Text>
    </>
  );
}

/** The options of a poll or quiz, with turnout and status below. */
export function Ballot({ item, isShare, choices, showsResults, draw, styleOf, remarkOn, turnout, indent }: Props) {
  const vote = useVote(item);
  const resultOf = (choice: Choice) =>
    [choice.text, shareText(choice.share), remarkOn?.(choice), choice.isChosen && 'your choice']
      .filter(Boolean)
      .join(', ');

  return (
    <View style={styles.ballot}>
      {/* On phones a disabled option passes the tap on to the card, which would open the comments. */}
      <View onStartShouldSetResponder={() => !!isShare} style={styles.options}>
        {choices.map((choice) => (
          <Pressable
            key={choice.id}
            accessibilityRole="button"
            accessibilityLabel={showsResults ? resultOf(choice) : choice.text}
            disabled={showsResults || isShare}
            onPress={() => vote(choice.id)}
            style={({ pressed }) => [styles.option, styleOf(choice), pressed && styles.pressed]}
          >
            {draw(choice)}
          </Pressable>
        ))}
      </View>
      <View style={[styles.result, { marginLeft: indent }]}>
        <Text style={styles.note}>{turnout}</Text>
        <Status item={item} />
      </View>
    </View>
  );
}

export const optionStyles = StyleSheet.create({
  text: {
    ...fontStyles.CircularStdMedium,
    flex: 1,
    marginLeft: 16,
    marginVertical: 10,
    fontSize: 14,
    color: palette.textBlack,
  },
  share: { ...fontStyles.CircularStdMedium, fontSize: 14, color: palette.textBlack },
});

const styles = StyleSheet.create({
  ballot: { gap: 12, marginBottom: 8 },
  options: { gap: 12 },
  option: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderWidth: 1,
    borderColor: palette.cardBorder,
  },
  pressed: { opacity: 0.6 },
  result: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  note: { ...fontStyles.CircularStdMedium, fontSize: 14, color: palette.gray },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: palette.gray },
});
