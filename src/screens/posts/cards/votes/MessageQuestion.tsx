import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { formatCount } from '@/lib/format/numbers';

import type { BodyProps } from '../card';
import { Ballot, optionStyles } from './Ballot';
import { type Choice, shareText, tally } from './tally';

function Result({ share, isRight }: Choice) {
  const color = isRight ? palette.green : palette.red;
  return (
    <>
      <Text style={[optionStyles.share, !isRight && styles.wrongShare]}>{shareText(share)}</Text>
      <Ionicons name={isRight ? 'checkmark-circle' : 'close-circle'} size={22} color={color} style={styles.mark} />
      <View style={[styles.line, { width: `${share > 20 ? share - 5 : share / 2}%`, backgroundColor: color }]} />
    </>
  );
}

/** A quiz, which has one correct option. */
export function MessageQuestion({ item, isShare }: BodyProps) {
  const { choices, total, isAnswered, showsResults } = tally(item);
  const answered = item.is_expired ? 'Total Answers' : total > 1 ? 'have answered' : 'has answered';
  return (
    <Ballot
      item={item}
      isShare={isShare}
      choices={choices}
      showsResults={showsResults}
      turnout={`${formatCount(total)} ${answered}`}
      indent={isShare ? 2 : 6}
      remarkOn={({ isRight }) => (isRight ? 'right' : 'wrong')}
      styleOf={({ isRight, isChosen }) => [
        styles.box,
        isAnswered && isRight && styles.right,
        isChosen && (isRight ? styles.chosenRight : styles.chosenWrong),
      ]}
      draw={(choice) => (
        <>
          <Text style={[optionStyles.text, !showsResults && styles.mark]}>{choice.text}</Text>
          {showsResults && choice.isChosen && <Ionicons name="radio-button-on" size={18} color={palette.textBlack} />}
          {showsResults && <Result {...choice} />}
        </>
      )}
    />
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: 10 },
  right: { borderColor: palette.rightBorder },
  chosenRight: { backgroundColor: palette.rightGround },
  chosenWrong: { borderColor: palette.wrongBorder, backgroundColor: palette.wrongGround },
  wrongShare: { color: palette.grayLight },
  mark: { marginRight: 12 },
  line: { position: 'absolute', left: 8, bottom: -1, height: 2, borderRadius: 1 },
});
