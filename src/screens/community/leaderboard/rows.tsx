import { StyleSheet, View } from 'react-native';

import type { LeaderboardEntry } from '@/api/community/leaderboard';
import { Avatar } from '@/components/avatars/Avatar';
import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { CoinIcon, StarIcon } from '@/features/leaderboard/icons';
import { formatCount } from '@/lib/format/numbers';
import { navigate } from '@/navigation/rootNavigation';

import { percentileText, scoreOf } from './points';

type Props = { entry: LeaderboardEntry };

export const labelOf = (entry: LeaderboardEntry) => `${entry.rank}. ${entry.first_name}, ${scoreOf(entry)} points`;

export const openProfile = ({ user_id }: LeaderboardEntry) => navigate('Profile', { userID: user_id });

const Ranking = ({ entry, color = palette.pureWhite }: Props & { color?: string }) => (
  <>
    <Avatar uri={entry.profile_pic} name={entry.first_name} size={50} />
    <Text numberOfLines={1} style={[textStyles.label, styles.fill, { color }]}>
      {entry.first_name}
    </Text>
    <Text style={[textStyles.label, { color }]}>{formatCount(entry.points)}</Text>
  </>
);

export const ClassicRow = ({ entry }: Props) => (
  <Touchable label={labelOf(entry)} onPress={() => openProfile(entry)} style={styles.row}>
    <Text style={[styles.text, styles.rank]}>{entry.rank}</Text>
    <Ranking entry={entry} />
  </Touchable>
);

export const CurrentUser = ({ entry }: Props) => (
  <View accessible testID="own-standing" style={[styles.row, styles.own]}>
    <View style={styles.rank} />
    <Ranking entry={entry} color={palette.pureWhite} />
  </View>
);

export const XpColumns = () => (
  <View style={styles.row}>
    <Text style={[styles.muted, styles.percentile]}>Percentile</Text>
    <Text style={[styles.muted, styles.fill]}>User</Text>
    <Text style={styles.muted}>Points</Text>
  </View>
);

export const XpRow = ({ entry }: Props) => (
  <Touchable label={labelOf(entry)} onPress={() => openProfile(entry)} style={styles.row}>
    <Text style={[styles.text, styles.percentile]}>{percentileText(entry.percentile)}</Text>
    <Avatar uri={entry.profile_pic} name={entry.first_name} size={36} />
    <View style={styles.fill}>
      <Text numberOfLines={1} style={styles.text}>
        {entry.first_name}
      </Text>
      {!!entry.coins && (
        <View style={styles.amount}>
          <CoinIcon size={14} />
          <Text style={styles.muted}>{formatCount(entry.coins)}</Text>
        </View>
      )}
    </View>
    <View style={styles.amount}>
      <StarIcon />
      <Text style={styles.text}>{formatCount(scoreOf(entry))}</Text>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 8,
    paddingLeft: 8,
    paddingRight: 16,
    paddingVertical: 8,
  },
  own: { marginBottom: 8, borderRadius: 12, backgroundColor: themeColors.primaryGradient_color },
  text: { ...textStyles.label, color: palette.pureWhite },
  muted: { ...textStyles.note, color: palette.silver },
  rank: { minWidth: 28, textAlign: 'center' },
  percentile: { minWidth: 68 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
