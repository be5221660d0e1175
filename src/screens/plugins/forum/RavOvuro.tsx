import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import { byCursor } from '@/api/paging';
import type { Tag } from '@/api/records';
import { Chip, ChipRow } from '@/components/buttons/Chip';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { LongList } from '@/components/lists/LongList';
import { useSheet } from '@/components/overlays/useSheet';
import { usePagedQuery } from '@/components/query/usePagedQuery';
import { useRefetchOnReturn } from '@/components/query/useRefetchOnReturn';
import { palette } from '@/config/palette';
import AddTagsBtmSheet from '@/features/home/AddTagsBtmSheet';
import { useSpaceScope } from '@/state/community/requests';
import { useAppSelector } from '@/state/store';

import { CardSkeleton, listStyles } from '../lists/Card';
import { ForumCard } from './ForumCard';

function useForum(tag?: string, enabled = true) {
  const hasSpaces = useAppSelector(({ communityMetadata }) => !!communityMetadata.has_spaces);
  const scope = useSpaceScope();
  const queryKey = ['forum', scope, { tag }];
  useRefetchOnReturn(queryKey);
  return usePagedQuery({
    queryKey,
    async queryFn({ pageParam }) {
      const read = hasSpaces ? accountApi.fetchForumV2 : accountApi.fetchForum;
      return (await asPromise(read, { ...scope, limit: 10, ...pageParam, tag })).data;
    },
    initialPageParam: {},
    getNextPageParam: byCursor('last_activity_id'),
    rowsOf: ({ activities }) => activities,
    gcTime: 0,
    enabled,
  });
}

/** The forum. */
export default function RavOvuro() {
  const sheet = useSheet();
  const [tag, setTag] = useState<Tag>();
  // The unfiltered pages stay loaded, so that removing the filter needs no request.
  const all = useForum();
  const filtered = useForum(tag?.value.toLowerCase() ?? '', !!tag);

  return (
    <View style={listStyles.screen}>
      <ScreenHeader title="Forum" filter openTagsSheet={sheet.open} />
      {tag && (
        <ChipRow style={styles.chips}>
          <Chip label={tag.label} color={palette.pureWhite} onRemove={() => setTag(undefined)} style={styles.chip} />
        </ChipRow>
      )}
      <LongList
        // Remount, so that another tag's posts start at the top.
        key={tag?.value}
        query={tag ? filtered : all}
        keyExtractor={({ activity_id }) => activity_id}
        renderItem={({ item }) => <ForumCard post={item} />}
        estimatedItemSize={232}
        onEndReachedThreshold={0.5}
        loading={<CardSkeleton />}
        empty={{
          icon: 'chatbubbles-outline',
          subText: tag ? `There are no questions for ${tag.label} tag` : 'There are no questions in the feed yet.',
        }}
        contentContainerStyle={!tag && listStyles.content}
      />
      <AddTagsBtmSheet fromForum visible={sheet.visible} tags={tag} setTags={setTag} onDismiss={sheet.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { paddingHorizontal: 24, paddingTop: 8 },
  chip: { borderColor: palette.labelBg, backgroundColor: palette.labelBg },
});
