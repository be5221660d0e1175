import { useInfiniteQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { communityApi, requireRecord } from '@/api';
import { Button } from '@/components/buttons/Button';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { LongList } from '@/components/lists/LongList';
import { useSheet } from '@/components/overlays/useSheet';
import { QueryView } from '@/components/query/QueryView';
import { useRefetchError } from '@/components/query/useRefetchError';
import { palette } from '@/config/palette';
import { CriteriaSheet } from '@/features/leaderboard/CriteriaSheet';
import { buildSettings } from '@/platform/buildValues';
import { useAppSelector } from '@/state/store';

import { nextSkip, PAGE_SIZE, walletOf } from './ledger';
import { BalanceCard, EntryRow, Lifetime, MilestonesNote, MonthHeader, NoCoins } from './parts';

/** The member's wallet: balance, and awards and deductions by month. */
export default function CoinLedger() {
  // Not `usePagedQuery`: the months and the score span pages.
  const query = useInfiniteQuery({
    queryKey: ['coinLedger'],
    queryFn: async ({ pageParam: skip }) =>
      requireRecord(await communityApi.getTransactions({ limit: PAGE_SIZE, skip }), 'data').data,
    initialPageParam: 0,
    getNextPageParam: nextSkip,
    select: ({ pages }) => walletOf(pages),
    gcTime: 0,
  });
  useRefetchError(query);
  const sheet = useSheet();
  const hasMilestones = useAppSelector(
    ({ community }) => !!community.community_id && community.community_id === buildSettings.xpMilestonesCommunityId,
  );

  const loadMore = (
    <View style={styles.footer}>
      <Button
        quiet
        label="Load More"
        busy={query.isFetching}
        onPress={() => void query.fetchNextPage({ cancelRefetch: false })}
      />
    </View>
  );

  return (
    <View style={styles.page}>
      <ScreenHeader title="My Wallet" showQuestionIcon={!!query.data} onPressShowQuestion={sheet.open} />
      <QueryView query={query}>
        {({ items, score, coin, criteria }) => (
          <>
            <BalanceCard score={score} coin={coin} />
            <LongList
              query={{ data: items, error: null, isFetching: false, refetch: query.refetch }}
              keyExtractor={({ key }) => key}
              renderItem={({ item }) =>
                'month' in item ? <MonthHeader month={item.month} /> : <EntryRow row={item.row} />
              }
              estimatedItemSize={65}
              ListHeaderComponent={<Lifetime score={score} coin={coin} />}
              ListEmptyComponent={<NoCoins coin={coin} />}
              end={query.hasNextPage ? loadMore : undefined}
              contentContainerStyle={styles.list}
            />
            <CriteriaSheet
              title="Rewards Criteria"
              visible={sheet.visible}
              onClose={sheet.close}
              criteria={criteria}
              hasXp={!!score.is_xp_enabled}
              coin={coin}
              intro={hasMilestones && <MilestonesNote />}
            />
          </>
        )}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.blueBackground },
  list: { paddingBottom: 16 },
  footer: { paddingTop: 8 },
});
