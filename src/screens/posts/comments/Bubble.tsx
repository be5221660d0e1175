import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { ActivityText } from '@/components/text/ActivityText';
import { ClockText } from '@/components/text/ClockText';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { AuthorAvatar } from '@/features/people/AuthorAvatar';
import { AuthorName } from '@/features/people/AuthorName';
import { timeAgo } from '@/lib/format/timeAgo';
import { useCurrentNames } from '@/state/community/author';

import { useLastPress } from '../actions/lastPress';
import { idOf, isConfirmed, likesText, shownName, type Target } from './entries';
import { RowButton } from './RowButton';
import type { Thread } from './thread';
import { toggleLike } from './writing';

const LIKE_WAIT = { comment: 1000, reply: 2000 };

/** Left offset of the bubble. */
export const INDENT = 46;

type Props = Target & {
  thread: Thread;
  /** Opens the entry's menu. Undefined if that would be empty. */
  menuOf: (target: Target) => (() => void) | undefined;
  /** Not set for replies, which can't be replied to. */
  onReply?: () => void;
};

/** A comment or reply. Liking and replying are unavailable until the backend has confirmed it. */
export function Bubble({ thread, entry, parent, menuOf, onReply }: Props) {
  const { created_at } = entry;
  const author = useCurrentNames(entry.user_details);
  const name = shownName({ ...entry, user_details: author });
  const openMenu = menuOf({ entry, parent });
  return (
    <View role="article" aria-label={`${parent ? 'Reply' : 'Comment'} by ${name}`} style={styles.row}>
      <View style={styles.avatar}>
        <AuthorAvatar
          userId={author.user_id}
          uri={author.profile_pic_url}
          name={name}
          size={32}
          showBorder={author.is_paid_user}
        />
      </View>
      <View style={styles.body}>
        <View style={styles.bubble}>
          <View style={styles.head}>
            <AuthorName
              name={name}
              isVerified={entry.is_community_owner_reaction || author.is_verified}
              label={author.label}
              labelColor={author.label_color}
              style={styles.name}
            />
            {entry.is_answer && (
              <View style={styles.best}>
                <Ionicons name="star" size={12} color={palette.gold} />
                <Text style={styles.bestText}>Best answer</Text>
              </View>
            )}
          </View>
          {created_at ? <ClockText text={(now) => timeAgo(created_at, now, true)} style={styles.age} /> : null}
          <ActivityText
            caption={entry.metadata?.text}
            numberOfLines={5}
            textStyle={styles.text}
            bodyStyle={styles.textBox}
          />
          {openMenu && (
            <IconButton
              icon="ellipsis-vertical"
              label={parent ? 'Reply menu' : 'Comment menu'}
              size={16}
              color={palette.likeIconColor}
              onPress={openMenu}
              style={styles.dots}
            />
          )}
        </View>
        <View style={styles.foot}>
          {isConfirmed(entry) && <Like thread={thread} entry={entry} parent={parent} />}
          {isConfirmed(entry) && onReply && <RowButton text="Add reply" onPress={onReply} />}
        </View>
      </View>
    </View>
  );
}

/** The like button; an upvote if the post is a question. */
function Like({ thread, ...target }: Target & { thread: Thread }) {
  const { entry, parent } = target;
  const later = useLastPress(`like/${idOf(entry)}`, LIKE_WAIT[parent ? 'reply' : 'comment']);
  const isQuestion = thread.post().activity_type === 'QUESTION';
  const isLiked = !!entry.own_reactions?.is_reacted;
  const { icon, color, labels } = isQuestion
    ? ({ icon: 'arrow-up-circle', color: themeColors.primary_color, labels: ['Upvote', 'Remove upvote'] } as const)
    : ({ icon: 'heart', color: palette.liked, labels: ['Like', 'Unlike'] } as const);
  const text = likesText(entry, isQuestion);
  return (
    <RowButton
      label={[labels[isLiked ? 1 : 0], text].filter(Boolean).join(', ')}
      icon={
        <Ionicons name={isLiked ? icon : `${icon}-outline`} size={20} color={isLiked ? color : palette.likeIconColor} />
      }
      text={text}
      onPress={() => later(toggleLike(thread, target))}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  avatar: { width: INDENT - 8, height: INDENT - 8, marginRight: 8, alignItems: 'center', justifyContent: 'center' },
  body: { flex: 1 },
  bubble: { paddingHorizontal: 12, paddingVertical: 10, borderRadius: 12, backgroundColor: palette.blueBackground },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4, marginRight: 24 },
  name: { fontSize: 15 },
  best: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 12,
    backgroundColor: palette.lightGold,
  },
  bestText: { ...fontStyles.CircularStdMedium, fontSize: 12, color: palette.textBlack },
  age: { marginTop: 2, fontSize: 12, color: palette.grayLight },
  textBox: { marginTop: 6, marginBottom: 2 },
  text: { lineHeight: 21 },
  dots: { position: 'absolute', top: 0, right: 0 },
  foot: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
});
