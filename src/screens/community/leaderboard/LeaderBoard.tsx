import Ionicons from '@expo/vector-icons/Ionicons';
import { useQueries } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { communityApi, errorMessage } from '@/api';
import type { Leaderboard } from '@/api/community/leaderboard';
import { Chip, ChipRow } from '@/components/buttons/Chip';
import { oncePerVisit } from '@/components/forms/FormScreen';
import { HeaderAction, headerTitle } from '@/components/headers/headerParts';
import { RowBoundary } from '@/components/lists/RowBoundary';
import { VirtualList } from '@/components/lists/VirtualList';
import { useSheet } from '@/components/overlays/useSheet';
import { ErrorView } from '@/components/query/QueryView';
import { HEADER_HEIGHT } from '@/components/sizes';
import { NumberFormatComp } from '@/components/text/NumberFormatComp';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { CriteriaSheet } from '@/features/leaderboard/CriteriaSheet';
import { CoinIcon, StarIcon } from '@/features/leaderboard/icons';
import { goBack } from '@/navigation/rootNavigation';
import { hasManagerView } from '@/state/community/rights';
import { useAppSelector } from '@/state/store';

import { Podium } from './Podium';
import { ClassicRow, CurrentUser, XpColumns, XpRow } from './rows';

const PERIODS = [
  { duration: 'week', label: 'Week' },
  { duration: 'month', label: 'Month' },
  { duration: 'lifetime', label: 'Lifetime' },
] as const;

const Balance = ({ name, amount, children }: { name: string; amount?: number; children: ReactNode }) => (
  <View accessible role="img" aria-label={`${amount ?? 0} ${name}`} style={styles.balance}>
    {children}
    <NumberFormatComp number={amount} textStyle={styles.amount} />
  </View>
);

type RankingProps = { board: Partial<Leaderboard>; period: string; hasXp: boolean; isManager: boolean };

function Ranking({
  board: { top_participants: entries = [], current_user: own },
  period,
  hasXp,
  isManager,
}: RankingProps) {
  if (!entries.length) {
    return (
      <View style={styles.centre}>
        <Ionicons aria-hidden name="trophy-outline" size={64} color={palette.grayBase3} />
        <Text style={styles.message}>No data got collected yet for this {period}</Text>
      </View>
    );
  }
  const Row = hasXp ? XpRow : ClassicRow;
  return (
    <VirtualList
      data={entries.slice(3).filter(({ user_id }) => user_id)}
      keyExtractor={({ user_id }) => user_id}
      renderItem={({ item }) => (
        <RowBoundary item={item}>
          <Row entry={item} />
        </RowBoundary>
      )}
      estimatedItemSize={66}
      recycleItems={false}
      style={styles.fill}
      ListHeaderComponent={
        <>
          <Podium entries={entries} hasXp={hasXp} />
          {hasXp ? entries.length > 3 && <XpColumns /> : own && !isManager && <CurrentUser entry={own} />}
        </>
      }
    />
  );
}

export default function LeaderBoard() {
  const community_id = useAppSelector(({ community }) => community.community_id ?? '');
  const isManager = useAppSelector(hasManagerView);
  const [selected, setSelected] = useState(0);
  const sheet = useSheet();
  // All three stay observed, so that a period is requested once per visit.
  const queries = useQueries({
    queries: PERIODS.map(({ duration }, index) => ({
      ...oncePerVisit,
      queryKey: ['leaderboard', community_id, duration],
      queryFn: async (): Promise<Partial<Leaderboard>> =>
        (await communityApi.leaderBoardData({ community_id, duration })).data ?? {},
      enabled: index === selected,
    })),
  });
  const { data: board, error, isFetching, refetch } = queries[selected]!;
  const latest = queries.reduce((a, b) => (b.dataUpdatedAt > a.dataUpdatedAt ? b : a)).data;
  const hasXp = !!latest?.is_xp_enabled;

  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <HeaderAction icon="arrow-back" label="Back" onPress={goBack} />
        <Text role="heading" numberOfLines={1} style={[headerTitle, styles.fill]}>
          Leaderboard
        </Text>
        {hasXp && !isManager && (
          <>
            <Balance name="coins" amount={board?.current_user?.coins}>
              <CoinIcon size={14} />
            </Balance>
            <Balance name="XP" amount={board?.current_user?.xp}>
              <StarIcon size={14} />
            </Balance>
          </>
        )}
        {latest && <HeaderAction icon="information-circle-outline" label="Points criteria" onPress={sheet.open} />}
      </View>
      {queries.some(({ isFetched }) => isFetched) && (
        <ChipRow role="radiogroup" aria-label="Period" style={styles.periods}>
          {PERIODS.map(({ label }, index) => (
            <Chip
              key={label}
              role="radio"
              label={label}
              color={palette.pureWhite}
              selected={index === selected}
              onPress={() => setSelected(index)}
              style={[styles.period, index === selected && styles.selected]}
            />
          ))}
        </ChipRow>
      )}
      {board ? (
        <Ranking
          key={`${selected} ${hasXp}`}
          board={board}
          period={PERIODS[selected]!.duration}
          hasXp={hasXp}
          isManager={isManager}
        />
      ) : error && !isFetching ? (
        <ErrorView isOnDark message={errorMessage(error)} onRetry={() => void refetch()} />
      ) : (
        <ActivityIndicator accessibilityLabel="Loading" size="large" color={palette.pureWhite} style={styles.fill} />
      )}
      <CriteriaSheet visible={sheet.visible} onClose={sheet.close} criteria={latest?.configData ?? []} hasXp={hasXp} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flex: 1, backgroundColor: '#161616' },
  header: { height: HEADER_HEIGHT, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
  balance: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    marginLeft: 4,
    padding: 4,
    borderRadius: 12,
    backgroundColor: palette.blackBase3,
  },
  amount: { ...textStyles.caption, color: palette.pureWhite },
  periods: { justifyContent: 'center', marginBottom: 8 },
  period: { minWidth: 88, borderColor: palette.blackBase2, backgroundColor: 'transparent' },
  selected: { backgroundColor: palette.blackBase2 },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  message: { ...textStyles.body, textAlign: 'center', color: palette.pureWhite },
});
