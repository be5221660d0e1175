import Ionicons from '@expo/vector-icons/Ionicons';
import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { PostRow } from '../cards/RenderPost';
import { OpensComments } from './PostList';
import type { FeedRow } from './rows';

const OfferingCard = lazy(() => import('./offerings/OfferingCard'));
const TestimonialSliderView = lazy(() => import('./testimonials/TestimonialSliderView'));

function Content({ row }: { row: FeedRow }) {
  if (row.kind === 'testimonials') {
    return (
      <Suspense>
        <TestimonialSliderView data={row.testimonials} />
      </Suspense>
    );
  }
  if (row.kind === 'offering') {
    return (
      <Suspense fallback={<View style={styles.coming} />}>
        <OfferingCard item={row.offering} rowKey={row.key} />
      </Suspense>
    );
  }
  return (
    <OpensComments post={row.post}>
      {row.isPinned && (
        <View style={styles.pinned}>
          <Ionicons name="pin" size={16} color={palette.grayLight} />
          <Text style={styles.pinnedText}>This post is Pinned</Text>
        </View>
      )}
      <PostRow item={row.post} rowKey={row.key} />
    </OpensComments>
  );
}

export const FeedRowView = ({ row }: { row: FeedRow }) => (
  <View testID="feed-row" style={styles.row}>
    <Content row={row} />
  </View>
);

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, borderColor: palette.seperator },
  coming: { height: 270 },
  pinned: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 8,
    paddingHorizontal: 16,
    backgroundColor: palette.itemSep,
  },
  pinnedText: { ...fontStyles.CircularStdMedium, fontSize: 13, color: palette.grayLight },
});
