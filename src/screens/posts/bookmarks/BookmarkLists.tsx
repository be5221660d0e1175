import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Activity } from '@/api/records';
import { IconButton } from '@/components/buttons/IconButton';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { useSignal } from '@/lib/signal';
import { useSpaceScope } from '@/state/community/requests';
import { onReturn } from '@/state/queries';
import { setBookmarksFeed } from '@/state/slices/feed';
import { store, useAppSelector } from '@/state/store';

import { PostRow } from '../cards/RenderPost';
import { createPager, queryStateOf } from '../feed/pager';
import { OpensComments, PostList } from '../feed/PostList';
import { type BookmarkPage, bookmarksIn, removeBookmark } from './bookmarks';

const keyOf = ({ activity_id }: Activity) => `bookmark/${activity_id}`;

function Bookmark({ post, onRemove }: { post: Activity; onRemove: (post: Activity) => void }) {
  const hasPills = !!post.tags?.length || ['QUESTION', 'POLL', 'QNA'].includes(post.activity_type);
  return (
    <View testID="bookmark-row" style={styles.row}>
      <OpensComments post={post} fromBookmark>
        <PostRow item={post} rowKey={keyOf(post)} noFooter no3Dot />
      </OpensComments>
      <IconButton
        icon="bookmark"
        label="Remove bookmark"
        color={themeColors.primary_color}
        onPress={() => onRemove(post)}
        style={[styles.mark, hasPills && styles.lower]}
      />
    </View>
  );
}

export default function BookmarkLists() {
  const { community_id, space_id } = useSpaceScope();
  const listed = useAppSelector(({ feed }) => feed.bookmarks);
  // The bookmark of an opened post can be removed there, and set again.
  const bookmarks = listed.filter(({ is_bookmarked }) => is_bookmarked !== false);
  const feedName = useAppSelector(
    ({ communityMetadata, spaces }) => communityMetadata.has_spaces && spaces.activeSpace?.name,
  );
  const [pager] = useState(createPager<BookmarkPage>);
  const progress = useSignal(pager.progress);
  const confirm = useConfirm();

  async function remove(post: Activity) {
    const title = 'Are you sure you want to remove this post from the bookmarks';
    if (await confirm({ title, button: 'Remove' })) await removeBookmark(post, { community_id, space_id });
  }

  useEffect(() => {
    pager.turnTo(bookmarksIn({ community_id, space_id }));
    void pager.readFirst();
    const stopRepeating = onReturn(() => void (pager.hasFailed() && pager.readFirst()));
    return () => {
      stopRepeating();
      pager.turnTo();
      store.dispatch(setBookmarksFeed([]));
    };
  }, [pager, community_id, space_id]);

  // If every loaded bookmark was removed, load the next page instead of showing the empty state.
  const isUsedUp = !bookmarks.length && !!progress.hasNext;
  useEffect(() => {
    if (isUsedUp) void pager.readNext();
  }, [pager, isUsedUp]);

  return (
    <View style={styles.fill}>
      <CommunityScreenHeader title="Bookmarks" titleLeft />
      {feedName ? <Text style={styles.feed}>{`Feed: ${feedName}`}</Text> : null}
      <PostList
        query={{
          ...queryStateOf(progress),
          data: progress.last && !(isUsedUp && progress.reading) ? bookmarks : undefined,
          refetch: pager.readFirst,
          fetchNextPage: pager.readNext,
        }}
        keyExtractor={keyOf}
        renderItem={({ item }) => <Bookmark post={item} onRemove={() => void remove(item)} />}
        onEndReachedThreshold={0.5}
        empty={{ icon: 'bookmark-outline', mainText: 'No Bookmarked Posts', subText: '' }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  feed: { ...textStyles.note, paddingHorizontal: 16, paddingVertical: 12 },
  row: { minHeight: 74, borderBottomWidth: 10, borderColor: palette.itemSep },
  mark: { position: 'absolute', top: 10, right: 4 },
  lower: { top: 44 },
});
