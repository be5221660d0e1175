import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { Activity } from '@/api/records';
import type { IconName } from '@/components/icons';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { formatCount } from '@/lib/format/numbers';
import { useSpaceScope } from '@/state/community/requests';
import { useAppSelector } from '@/state/store';

import { postTime } from '../cards/headerTexts';
import { useLastPress } from './lastPress';
import { openComments } from './openComments';
import { openShareSheet } from './openSheet';
import { ownReaction, toggleBookmark, toggleLike, totalReactions } from './reactions';

const WAIT = 1000;

type Props = {
  item: Activity;
  /** Overrides the comment button, which opens the comments screen by default. */
  onComment?: () => void;
};

/** Like, comment, share and bookmark buttons. Stateless, so it is safe in a recycled list row. */
export function ActivityFooter({ item, onComment }: Props) {
  const place = useSpaceScope();
  const mayComment = useAppSelector(({ community }) => !!community.follower_roles?.can_comment_on_post);
  const showsTime = useAppSelector(({ community }) => !!community.meta_data?.is_company_needed);
  const likeLater = useLastPress(`like/${item.activity_id}`, WAIT);
  const bookmarkLater = useLastPress(`bookmark/${item.activity_id}`, WAIT);
  if (item.hide_actions) return null;

  const isLiked = !!ownReaction(item);
  const time = postTime(item);
  const onMsgPress = onComment ?? (() => openComments(item, { openKeyboard: true }));

  return (
    <View>
      {showsTime && time ? <Text style={styles.time}>{time}</Text> : null}
      <View style={styles.row}>
        <Action
          label={isLiked ? 'Unlike' : 'Like'}
          icon={isLiked ? 'heart' : 'heart-outline'}
          color={isLiked ? palette.liked : undefined}
          count={totalReactions(item)}
          onPress={() => likeLater(toggleLike(item, place))}
        />
        {item.comment_state && mayComment ? (
          <Action
            label="Comment"
            icon="chatbubble-outline"
            count={item.reaction_counts?.comment ?? 0}
            onPress={onMsgPress}
          />
        ) : (
          <View style={styles.gap} />
        )}

        <Action label="Share" icon="arrow-redo-outline" onPress={() => openShareSheet({ post: item, place })} />
        <View style={styles.rest} />
        {item.bookmark_enabled && (
          <Action
            label={item.is_bookmarked ? 'Remove bookmark' : 'Bookmark'}
            icon={item.is_bookmarked ? 'bookmark' : 'bookmark-outline'}
            color={item.is_bookmarked ? themeColors.primary_color : undefined}
            onPress={() => bookmarkLater(() => toggleBookmark(item, place))}
          />
        )}
      </View>
    </View>
  );
}

type ActionProps = { label: string; icon: IconName; color?: string; count?: number; onPress: () => void };

const Action = ({ label, icon, color = palette.grayLight, count, onPress }: ActionProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={count && count > 0 ? `${label}, ${formatCount(count)}` : label}
    onPress={onPress}
    style={[styles.action, count !== undefined && styles.counted]}
  >
    <Ionicons name={icon} size={24} color={color} />
    {!!count && count > 0 && <Text style={styles.count}>{formatCount(count)}</Text>}
  </Pressable>
);

const styles = StyleSheet.create({
  time: { marginHorizontal: 16, marginTop: 8, fontSize: 14, color: palette.activityTimeStamp },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 6, paddingVertical: 2 },
  action: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 5, paddingHorizontal: 10 },
  // Reserves room for the count, so the other buttons don't shift when it appears or grows.
  counted: { minWidth: 76 },
  count: { ...fontStyles.CircularStdMedium, fontSize: 16, color: palette.grayLight },
  gap: { width: 8 },
  rest: { flex: 1 },
});
