import Ionicons from '@expo/vector-icons/Ionicons';
import { type ComponentType, lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/Text';
import { POST_UP_SELLING_TYPES } from '@/config/community';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { PostRow } from '../cards/RenderPost';
import { CourseFeed } from './offerings/CourseFeed';
import { GroupChannel } from './offerings/GroupChannel';
import type { OfferingProps } from './offerings/OfferingFrame';
import { One2OneFeed } from './offerings/One2OneFeed';
import { WebinarFeed } from './offerings/WebinarFeed';
import { OpensComments } from './PostList';
import type { FeedRow } from './rows';

const TestimonialSliderView = lazy(() => import('./testimonials/TestimonialSliderView'));

/** Every other kind is a chat. */
const offeringCards: Record<string, ComponentType<OfferingProps> | undefined> = {
  [POST_UP_SELLING_TYPES.COURSE]: CourseFeed,
  [POST_UP_SELLING_TYPES.WEBINAR]: WebinarFeed,
  [POST_UP_SELLING_TYPES.ONE_V_ONE]: One2OneFeed,
};

function Content({ row }: { row: FeedRow }) {
  if (row.kind === 'testimonials') {
    return (
      <Suspense>
        <TestimonialSliderView data={row.testimonials} />
      </Suspense>
    );
  }
  if (row.kind === 'offering') {
    const Card = offeringCards[row.offering.type] ?? GroupChannel;
    return <Card item={row.offering} rowKey={row.key} />;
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
