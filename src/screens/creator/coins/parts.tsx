import { StyleSheet, View } from 'react-native';

import type { CoinLedgerPage } from '@/api/community/leaderboard';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { awardOf } from '@/features/leaderboard/criteria';
import { CoinIcon, StarIcon } from '@/features/leaderboard/icons';
import { formatCount } from '@/lib/format/numbers';

import { entryTime, type LedgerRow } from './ledger';

type Props = { score: NonNullable<CoinLedgerPage['current_user_score']>; coin: string | undefined };

const Figure = ({ count = 0, label }: { count?: number; label: string }) => (
  <View accessible style={styles.figureTexts}>
    <Text numberOfLines={1} adjustsFontSizeToFit style={textStyles.title}>
      {formatCount(count)}
    </Text>
    <Text style={textStyles.note}>{label}</Text>
  </View>
);

export const BalanceCard = ({ score, coin }: Props) => (
  <View style={styles.card}>
    <View style={styles.figure}>
      <CoinIcon size={40} uri={coin} />
      <Figure count={score.coins} label={score.is_xp_enabled ? 'Coins' : 'Available balance'} />
    </View>
    {score.is_xp_enabled && (
      <View style={[styles.figure, styles.ruled]}>
        <StarIcon size={36} />
        <Figure count={score.xp} label="XP" />
      </View>
    )}
  </View>
);

export const Lifetime = ({ score, coin }: Props) => (
  <View style={styles.lifetime}>
    <Text style={textStyles.note}>{`Lifetime Earnings is ${formatCount(score.lifetime_coins ?? 0)}`}</Text>
    <CoinIcon uri={coin} />
  </View>
);

export const NoCoins = ({ coin }: Pick<Props, 'coin'>) => (
  <View style={styles.empty}>
    <CoinIcon size={96} uri={coin} />
    <Text style={styles.emptyTitle}>No Coins Available!</Text>
    <Text style={textStyles.note}>To earn coins, start liking posts!</Text>
  </View>
);

export const MonthHeader = ({ month }: { month: string }) => (
  <Text role="heading" style={styles.month}>
    {month.toUpperCase()}
  </Text>
);

export function EntryRow({ row }: { row: LedgerRow }) {
  const { isDeduction, text } = awardOf(row);
  const time = entryTime(row.updatedAt);
  return (
    <View
      accessible
      role="group"
      aria-label={`${row.title}, ${time}, ${text} ${row.xp ? 'XP' : 'coins'}`}
      style={[styles.row, row.isFirst ? styles.first : styles.later, row.isLast && styles.last]}
    >
      <View style={styles.texts}>
        <Text style={textStyles.body}>{row.title}</Text>
        <Text style={textStyles.caption}>{time}</Text>
      </View>
      <Text style={[textStyles.label, { color: isDeduction ? palette.red : palette.forestGreen }]}>{text}</Text>
      {row.xp ? <StarIcon size={18} /> : <CoinIcon size={18} uri={row.coin} />}
    </View>
  );
}

export const MilestonesNote = () => (
  <View style={styles.milestones}>
    <Text style={textStyles.caption}>COINS</Text>
    <Text style={styles.milestonesText}>Coins are rewarded on hitting XP Milestones</Text>
    <Text style={textStyles.caption}>XP</Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    margin: 16,
    marginBottom: 4,
    paddingVertical: 20,
    borderRadius: 12,
    backgroundColor: palette.pureWhite,
  },
  figure: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: 8,
  },
  figureTexts: { flexShrink: 1 },
  ruled: { borderLeftWidth: 1, borderColor: palette.seperator },
  lifetime: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, paddingTop: 8 },
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
  emptyTitle: { ...textStyles.heading, marginTop: 8 },
  month: {
    ...textStyles.note,
    ...fontStyles.CircularStdMedium,
    paddingHorizontal: 20,
    paddingTop: 20,
    paddingBottom: 8,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: palette.pureWhite,
  },
  first: { borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  later: { borderTopWidth: 1, borderColor: palette.itemSep },
  last: { borderBottomLeftRadius: 12, borderBottomRightRadius: 12 },
  texts: { flex: 1, gap: 2 },
  milestones: { gap: 4, paddingHorizontal: 16, paddingTop: 12 },
  milestonesText: { ...textStyles.body, ...fontStyles.CircularStdBold, marginBottom: 12 },
});
