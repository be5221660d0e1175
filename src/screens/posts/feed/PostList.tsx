import type { ComponentProps, ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Activity } from '@/api/records';
import { LongList } from '@/components/lists/LongList';
import { RoundShape, Shape } from '@/components/query/Skeleton';
import { palette } from '@/config/palette';

import { openComments } from '../actions/openComments';
import { useLiveRows } from '../cards/place';

type Props<Row> = Omit<ComponentProps<typeof LongList<Row>>, 'estimatedItemSize'> & {
  /** Keys of extra rows that always stay mounted. */
  kept?: string[];
};

const Shapes = () => (
  <View accessibilityRole="progressbar" accessibilityLabel="Fetching posts">
    {[0, 160, 0].map((height, index) => (
      <View key={index} style={styles.post}>
        <View style={styles.author}>
          <RoundShape size={36} />
          <Shape width={140} />
        </View>
        <Shape />
        <Shape />
        {height ? <Shape height={height} /> : <Shape width="60%" />}
      </View>
    ))}
  </View>
);

/** A post list with row recycling. Rows with an active video or sound stay mounted off screen. */
export function PostList<Row>({ kept = [], ...list }: Props<Row>) {
  const liveRows = useLiveRows();
  return (
    <LongList
      recycleItems
      estimatedItemSize={360}
      alwaysRender={{ keys: [...liveRows, ...kept] }}
      loading={<Shapes />}
      {...list}
    />
  );
}

type OpensProps = { post: Activity; fromBookmark?: true; children: ReactNode };

/** Opens the comments screen on a press outside the card's own controls. */
export function OpensComments({ post, fromBookmark, children }: OpensProps) {
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={() => openComments(post, fromBookmark && { fromBookmark })}>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  post: { gap: 12, padding: 16, paddingBottom: 24, borderBottomWidth: 1, borderColor: palette.seperator },
  author: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
