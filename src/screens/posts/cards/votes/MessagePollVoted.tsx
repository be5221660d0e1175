import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { formatCount } from '@/lib/format/numbers';

import type { BodyProps } from '../card';
import { Ballot, optionStyles } from './Ballot';
import { type Choice, shareText, tally } from './tally';

function Fill({ share, isChosen }: Choice) {
  // Near 100%, round the bar's corners to match the pill.
  const radius = Math.max(0, share - 95) * 4;
  return (
    <View
      style={[
        styles.fill,
        isChosen && styles.chosen,
        { width: `${share}%`, borderTopRightRadius: radius, borderBottomRightRadius: radius },
      ]}
    />
  );
}

/** A poll. Each option has a bar showing its share of the votes. */
export function MessagePollVoted({ item, isShare }: BodyProps) {
  const { choices, total, isAnswered, showsResults } = tally(item);
  return (
    <Ballot
      item={item}
      isShare={isShare}
      choices={choices}
      showsResults={showsResults}
      turnout={`${formatCount(total)} votes`}
      indent={isShare ? 6 : 12}
      styleOf={() => styles.pill}
      draw={(choice) => (
        <>
          {showsResults && <Fill {...choice} />}
          <Text style={[optionStyles.text, !isAnswered && styles.open]}>{choice.text}</Text>
          {showsResults && choice.isChosen && <Ionicons name="checkmark" size={18} color={palette.textBlack} />}
          <Text style={[optionStyles.share, styles.share]}>{showsResults && shareText(choice.share)}</Text>
        </>
      )}
    />
  );
}

const styles = StyleSheet.create({
  pill: { overflow: 'hidden', borderRadius: 20 },
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: palette.pollOther },
  chosen: { backgroundColor: palette.pollChosen },
  open: { color: themeColors.primary_color },
  share: { marginRight: 16 },
});
