import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import { errorMessage } from '@/api';
import type { PurchaseKind } from '@/api/community/profile';
import { Loader } from '@/components/query/Loader';
import { ErrorView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { PurchaseCard } from './PurchaseCard';
import { Section } from './Section';
import type { PurchasesQuery } from './useProfile';

const texts: Record<PurchaseKind, { title: string; more: string }> = {
  ship: { title: 'Packages:', more: 'Load more packages' },
  course: { title: 'Other Courses:', more: 'Load more courses' },
  channel: { title: 'Other Groups and Channels:', more: 'Load more Groups and Channels' },
};

/** The member's purchases of one kind, paginated. */
export function Purchases({ kind, query }: { kind: PurchaseKind; query: PurchasesQuery }) {
  const { data, error, isFetching, refetch, hasNextPage, isFetchingNextPage, fetchNextPage } = query;
  const items = data?.pages.flatMap((page) => page.items);
  const { title, more } = texts[kind];
  if (!items && error && !isFetching) {
    return (
      <Section title={title}>
        <ErrorView isPart message={errorMessage(error)} onRetry={() => void refetch()} />
      </Section>
    );
  }
  if (!items?.length) return null;
  return (
    <Section title={title}>
      <View style={styles.cards}>
        {items.map((item, index) => (
          <PurchaseCard key={index} kind={kind} item={item} />
        ))}
      </View>
      {hasNextPage && (
        <View style={styles.next}>
          {isFetchingNextPage ? (
            <Loader size="small" height={44} />
          ) : (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={more}
              onPress={() => void fetchNextPage({ cancelRefetch: false })}
              style={({ pressed }) => [styles.more, pressed && styles.pressed]}
            >
              <Text style={styles.moreText}>{more}</Text>
              <Ionicons name="chevron-down" size={16} color={palette.blue} />
            </Pressable>
          )}
        </View>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  cards: { gap: 16 },
  next: { minHeight: 44, marginTop: 8 },
  more: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  pressed: { opacity: 0.6 },
  moreText: { ...fontStyles.CircularStdMedium, fontSize: 15, color: palette.blue },
});
