import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import type { Activity } from '@/api/records';
import { Touchable } from '@/components/buttons/Touchable';
import { ActivityText } from '@/components/text/ActivityText';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { AuthorAvatar } from '@/features/people/AuthorAvatar';
import { AuthorName } from '@/features/people/AuthorName';
import { formatCount } from '@/lib/format/numbers';
import { formatTime } from '@/lib/format/time';
import { fullName, truncate, withCount } from '@/lib/format/words';
import { navigate } from '@/navigation/rootNavigation';
import { useCurrentNames } from '@/state/community/author';

import { Card } from '../lists/Card';

const GRADIENT = [themeColors.primaryGradient_color, themeColors.secondaryGradient_color] as const;

export function ForumCard({ post }: { post: Activity }) {
  const author = useCurrentNames(post.user_details);
  // A long name leaves room for the member's label.
  const name = author.label ? truncate(fullName(author), 25, 24) : fullName(author);
  const tag = post.tags?.[0];
  const tagLabel = typeof tag === 'string' ? tag : tag?.label;
  const { thumbs_up: likes = 0, comment: comments = 0 } = post.reaction_counts ?? {};

  const open = () => navigate('CommentsScreen', { currentItem: post, fromForum: true });

  return (
    <Card onPress={open} style={styles.card}>
      {!!tagLabel && (
        <LinearGradient colors={GRADIENT} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.tag}>
          <Text style={styles.tagText}>{tagLabel}</Text>
        </LinearGradient>
      )}
      <View style={styles.row}>
        <AuthorAvatar userId={author.user_id} uri={author.profile_pic_url} name={name} size={28} fontSize={14} />
        <View style={styles.names}>
          <AuthorName
            name={name}
            isVerified={post.is_community_owner || post.is_created_by_moderator || author.is_verified}
            label={author.label}
            labelColor={author.label_color}
          />
          <PlainText style={textStyles.caption}>{formatTime(post.created_at, 'MMM D, hh:mm a')}</PlainText>
        </View>
      </View>
      <ActivityText caption={post.caption} />
      <Touchable
        label={`Open post: ${withCount(likes, 'like')}, ${withCount(comments, 'comment')}`}
        onPress={open}
        style={[styles.row, styles.counts]}
      >
        <Ionicons name="heart-outline" size={20} color={palette.grayLight} />
        <PlainText style={styles.count}>{formatCount(likes)}</PlainText>
        <Ionicons name="chatbubble-outline" size={18} color={palette.grayLight} />
        <PlainText style={styles.count}>{formatCount(comments)}</PlainText>
      </Touchable>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingTop: 16 },
  tag: { alignSelf: 'flex-start', marginBottom: 12, paddingHorizontal: 8, paddingVertical: 4, borderRadius: 4 },
  tagText: { ...textStyles.caption, color: palette.pureWhite },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  names: { flex: 1 },
  counts: { borderTopWidth: 1, borderColor: palette.seperator },
  count: { ...textStyles.note, marginRight: 16 },
});
