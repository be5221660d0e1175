import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import type { IconName } from '@/components/icons';
import { ProgressBar } from '@/components/ProgressBar';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { useSignal } from '@/lib/signal';
import type { VotingOption } from '@/platform/chat/client';
import { showSnackbar } from '@/state/snackbar';

import { useConversation } from '../conversation/context';
import { mustJoinFirst, showChatError } from './changes';
import { hasVoted, ownVoteOf, rememberVote, resultsOf, votesRevision } from './poll';
import { FRAME, INSET, RowButton, useRow } from './row';
import { TimeLine } from './TimeLine';

const Caption = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.caption}>
    <Ionicons aria-hidden name={icon} size={12} color={palette.lightBlack} />
    <Text style={styles.captionText}>{text}</Text>
  </View>
);

type ResultProps = { value: string; share: number; isChosen: boolean; color: string };

const Result = ({ value, share, isChosen, color }: ResultProps) => (
  <View accessible aria-label={`${value}: ${share}%${isChosen ? ', your vote' : ''}`} style={styles.result}>
    <View style={styles.resultLine}>
      <PlainText style={styles.share}>{`${share}%`}</PlainText>
      <PlainText style={styles.value}>{value}</PlainText>
      {isChosen && <Ionicons name="checkmark-circle" size={16} color={color} />}
    </View>
    <ProgressBar percent={share} height={6} color={color} trackColor={palette.grayVar3} />
  </View>
);

/** Shows the options until the viewer has voted, then the results. */
export function PollAttachment({ options }: { options?: VotingOption[] }) {
  const { channel, userId } = useConversation();
  const { message, isOwn, theme } = useRow();
  const { id, reaction_counts: counts } = message;
  const [isRemembered, setIsRemembered] = useState(false);
  const [pressed, setPressed] = useState<string>();
  const [isVoting, run] = useRequest(showSnackbar);

  const revision = useSignal(votesRevision);
  useEffect(() => void hasVoted(userId, id).then(setIsRemembered), [userId, id, revision]);

  function vote(type: string) {
    if (mustJoinFirst(channel, 'vote')) return;
    void run(() => {
      setPressed(type);
      return channel.sendReaction(id, { type }).then(() => void rememberVote(userId, id), showChatError);
    });
  }

  if (!options?.length) return null;
  const ownVote = ownVoteOf(message);
  const showsResults = (!!ownVote || isRemembered) && Object.values(counts).some(Boolean);
  const { total, shares } = resultsOf(options, counts);

  return (
    <View style={{ width: theme.bubbleWidth - 2 * FRAME }}>
      <View style={styles.poll} role={showsResults ? undefined : 'radiogroup'}>
        <Caption icon="stats-chart" text="Anonymous Poll" />
        {options.map(({ id: type, value }, index) => {
          if (showsResults) {
            const color = isOwn ? palette.ownControl : palette.pollAccent;
            return <Result key={type} value={value} share={shares[index]!} isChosen={type === ownVote} color={color} />;
          }
          const isChecked = isVoting && pressed === type;
          return (
            <RowButton
              key={type}
              role="radio"
              aria-label={value}
              aria-checked={isChecked}
              disabled={isVoting}
              onPress={() => vote(type)}
              style={[styles.option, index > 0 && styles.ruled]}
            >
              <Ionicons
                name={isChecked ? 'radio-button-on' : 'radio-button-off'}
                size={24}
                color={isOwn ? palette.ownRadio : palette.pollAccent}
              />
              <PlainText style={styles.value}>{value}</PlainText>
            </RowButton>
          );
        })}
      </View>
      <View style={styles.foot}>
        {showsResults && <Caption icon="people" text={`${total} ${total > 1 ? 'votes' : 'vote'}`} />}
        <TimeLine style={styles.time} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  poll: { paddingHorizontal: INSET },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingBottom: 2 },
  captionText: { fontSize: 12, lineHeight: 16, color: palette.lightBlack },
  option: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 8 },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: palette.seperator },
  value: { flex: 1, fontSize: 15, lineHeight: 20, color: palette.textBlack },
  result: { minHeight: 44, justifyContent: 'center', gap: 4, paddingVertical: 6 },
  resultLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  share: { ...fontStyles.CircularStdBold, minWidth: 38, fontSize: 15, lineHeight: 20, color: palette.textBlack },
  foot: { flexDirection: 'row', alignItems: 'flex-end', paddingStart: INSET },
  time: { marginStart: 'auto' },
});
