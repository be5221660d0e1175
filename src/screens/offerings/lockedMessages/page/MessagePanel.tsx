import { StyleSheet, Text, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import type { LockedMessageRecord } from '@/api/account/lockedMessages';
import { IconButton } from '@/components/buttons/IconButton';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { DashboardButton } from '@/features/selling/OwnerButtons';
import { formatDateTime } from '@/lib/format/time';
import { push } from '@/navigation/rootNavigation';

import { useOptimisticAction } from '../../coupons/useOptimisticAction';
import { Notice } from '../content/cardParts';
import { EmptyLine, Panel } from './Panel';

/** The owner's comments on a message. */
export function MessagePanel({ message }: { message: LockedMessageRecord }) {
  const { id: lockedMessageID, isOwner } = message;
  const [deleted, deleteComment] = useOptimisticAction({
    question: 'Are you sure you want to delete this message?',
    request: (messageToDelete) =>
      asPromise(accountApi.deleteLockedMessageComment, { lockedMessageID, messageToDelete }),
    done: 'Message delete successfully!',
    failed: 'Unable to delete comment. Please try again later',
  });
  const comments = (message.locked_message_comment ?? []).filter(
    (entry) => entry?.comment && !deleted.includes(entry._id),
  );

  return (
    <Panel icon="chatbubble-ellipses-outline" title="OWNER COMMENTS">
      {comments.map((entry) => (
        <View key={entry._id} testID="owner-comment" style={styles.comment}>
          <Text style={styles.text}>{entry.comment}</Text>
          <View style={styles.foot}>
            <Text style={styles.time}>{formatDateTime(entry.createdAt)}</Text>
            {isOwner && (
              <View style={styles.actions}>
                <IconButton
                  icon="create-outline"
                  label="Edit comment"
                  size={20}
                  color={palette.grayLight}
                  onPress={() =>
                    push('LockedMessageComment', { lockedMessageID, editComment: true, initialComment: entry })
                  }
                />
                <IconButton
                  icon="trash-outline"
                  label="Delete comment"
                  size={20}
                  color={palette.grayLight}
                  onPress={() => deleteComment(entry._id)}
                />
              </View>
            )}
          </View>
        </View>
      ))}
      {!comments.length && <EmptyLine text="No comments yet by message owner!" />}
      {isOwner &&
        (message.messageExpired ? (
          <Notice text="This message is expired. No comments can be added when message is expired." />
        ) : (
          <DashboardButton
            icon="add"
            label="Add Comment"
            onPress={() => push('LockedMessageComment', { lockedMessageID })}
          />
        ))}
    </Panel>
  );
}

const styles = StyleSheet.create({
  comment: { gap: 8, padding: 12, borderRadius: 12, backgroundColor: palette.itemSep },
  text: { ...textStyles.note, color: palette.textBlack },
  foot: { flexDirection: 'row', alignItems: 'center' },
  time: { ...textStyles.caption, flex: 1 },
  actions: { flexDirection: 'row', marginVertical: -12, marginRight: -8 },
});
