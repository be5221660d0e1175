import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Testimonial } from '@/api/community/testimonials';
import { LongList, type RowsQuery } from '@/components/lists/LongList';
import { NoContent } from '@/components/query/NoContent';
import { QueryView } from '@/components/query/QueryView';
import { Pulse, Shape } from '@/components/query/Skeleton';
import { useWindowWidth } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { marginOf } from '@/features/testimonials/rules';
import { TestimonialCard } from '@/features/testimonials/TestimonialCard';
import { formatTime } from '@/lib/format/time';
import { latestBy } from '@/lib/lists';

const EDGE = 12;

export const DateLine = ({ label, time }: { label: string; time: string }) => (
  <Text style={styles.date}>
    <Text style={textStyles.note}>{label}</Text>
    {formatTime(time, 'DD MMM YYYY').toLowerCase()}
  </Text>
);

export const AddedOn = ({ created_at }: Testimonial) => <DateLine label="Added on: " time={created_at} />;

function Row({ testimonial, count, children }: { testimonial: Testimonial; count?: number; children: ReactNode }) {
  const width = useWindowWidth();
  const margin = marginOf(testimonial, count);
  return (
    <View testID={`testimonial:${testimonial.id}`} style={styles.frame}>
      <View style={[styles.ground, { paddingVertical: Math.min(16, margin / 2 - EDGE) }]}>
        <TestimonialCard testimonial={testimonial} width={width - margin} place="list" />
      </View>
      <View style={styles.footer}>{children}</View>
    </View>
  );
}

const Skeleton = () => (
  <View role="progressbar" aria-label="Loading">
    <Pulse style={styles.skeleton}>
      <Shape height={360} />
      <Shape width="40%" />
      <Shape height={200} />
    </Pulse>
  </View>
);

type Props = {
  query: RowsQuery<Testimonial>;
  emptyText: string;
  /** Rendered under the empty state's text. */
  emptyAction?: ReactNode;
  footerOf: (testimonial: Testimonial) => ReactNode;
};

/** The list of cards that members and moderators share. */
export function TestimonialRows({ query, emptyText, emptyAction, footerOf }: Props) {
  // A new testimonial shifts the pages, so the next page can repeat one.
  const data = query.data && latestBy(query.data, (row) => row.id);
  const isEmpty = data?.length === 0 && !query.error && !query.hasNextPage;
  return (
    <LongList
      query={{ ...query, data }}
      keyExtractor={({ id }) => id}
      extraData={data?.length === 1}
      renderItem={({ item }) => (
        <Row testimonial={item} count={data?.length}>
          {footerOf(item)}
        </Row>
      )}
      estimatedItemSize={440}
      showsVerticalScrollIndicator={false}
      onEndReachedThreshold={1}
      end={<View style={styles.end} />}
      ListEmptyComponent={
        <QueryView query={{ ...query, data: isEmpty ? data : undefined }} loading={<Skeleton />}>
          {() => (
            <View style={styles.empty}>
              <NoContent icon="chatbox-ellipses-outline" mainText="No testimonials" subText={emptyText} />
              {emptyAction}
            </View>
          )}
        </QueryView>
      }
    />
  );
}

const styles = StyleSheet.create({
  frame: {
    marginHorizontal: EDGE,
    marginTop: 12,
    // Rows clip their content, and with it the shadow.
    marginBottom: 4,
    borderRadius: 12,
    backgroundColor: palette.pureWhite,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.2)',
  },
  ground: { alignItems: 'center', borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: palette.black },
  footer: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  date: { ...textStyles.note, flexShrink: 1, paddingVertical: 12 },
  skeleton: { gap: 16, paddingHorizontal: EDGE, paddingTop: 16 },
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 20, paddingVertical: 24 },
  end: { height: 300 },
});
