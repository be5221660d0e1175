import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import type { LeaderboardEntry } from '@/api/community/leaderboard';
import { Avatar } from '@/components/avatars/Avatar';
import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { StarIcon } from '@/features/leaderboard/icons';
import { formatCount } from '@/lib/format/numbers';

import { scoreOf } from './points';
import { labelOf, openProfile } from './rows';

const PLACES = {
  1: { color: palette.gold, badge: palette.bgGold, number: palette.black },
  2: { color: palette.silver, badge: '#999999', number: palette.black },
  3: { color: '#9a7b4f', badge: '#967545', number: palette.pureWhite },
};

type CardProps = { entry: LeaderboardEntry; position: keyof typeof PLACES };

const Crown = ({ size }: { size: number }) => (
  <Svg width={size} height={size * 0.75} viewBox="0 0 40 30">
    <Path d="M5 24 1 6l11 8 8-13 8 13 11-8-4 18z" fill="#F5B921" />
    <Path d="M5 26h30v4H5zm15-13 3 4-3 4-3-4z" fill="#C98A0B" />
  </Svg>
);

type PhotoProps = { entry: LeaderboardEntry; size: number; color: string; ring: number };

const Photo = ({ entry, size, color, ring }: PhotoProps) => (
  <View style={{ borderWidth: ring, borderRadius: size / 2, borderColor: color }}>
    <Avatar uri={entry.profile_pic} name={entry.first_name} size={size - 2 * ring} />
  </View>
);

function PersonBoard({ entry, position }: CardProps) {
  const { color } = PLACES[position];
  return (
    <>
      {position === 1 ? <Crown size={40} /> : <Text style={styles.text}>{entry.rank}</Text>}
      <Photo entry={entry} size={position === 1 ? 110 : 90} color={color} ring={3} />
      <Text numberOfLines={1} style={[styles.text, { color }]}>
        {entry.first_name}
      </Text>
      <Text style={[textStyles.heading, { color }]}>{formatCount(entry.points)}</Text>
    </>
  );
}

function PersonBoardNew({ entry, position }: CardProps) {
  const { badge, number } = PLACES[position];
  const isFirst = position === 1;
  const score = scoreOf(entry);
  return (
    <>
      <View style={styles.photo}>
        <Photo entry={entry} size={isFirst ? 80 : 60} color={palette.greenBase2} ring={isFirst ? 4 : 3} />
        {isFirst && (
          <View style={styles.tiltedCrown}>
            <Crown size={32} />
          </View>
        )}
        <View style={[styles.badge, { backgroundColor: badge }]}>
          <Text style={[styles.place, { color: number }]}>{position}</Text>
        </View>
      </View>
      <Text numberOfLines={1} style={styles.text}>
        {entry.first_name?.toLowerCase()}
      </Text>
      {!!score && (
        <View style={styles.score}>
          <StarIcon />
          <Text style={styles.text}>{formatCount(score)}</Text>
        </View>
      )}
    </>
  );
}

/** The top three, with the winner raised in the middle. */
export function Podium({ entries, hasXp }: { entries: LeaderboardEntry[]; hasXp: boolean }) {
  const Card = hasXp ? PersonBoardNew : PersonBoard;
  return (
    <View style={[styles.podium, hasXp && styles.panel]}>
      {([2, 1, 3] as const).map((position) => {
        const entry = entries[position - 1];
        return (
          <View key={position} style={[styles.slot, position === 1 ? styles.front : { marginTop: hasXp ? 36 : 40 }]}>
            {entry?.user_id && (
              <Touchable
                label={labelOf({ ...entry, rank: position })}
                onPress={() => openProfile(entry)}
                style={styles.card}
              >
                <Card entry={entry} position={position} />
              </Touchable>
            )}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  podium: {
    flexDirection: 'row',
    justifyContent: 'center',
    marginHorizontal: 16,
    marginBottom: 16,
    paddingVertical: 8,
  },
  panel: { paddingTop: 32, paddingBottom: 16, borderRadius: 16, backgroundColor: palette.blackBase3 },
  slot: { flex: 1, maxWidth: 104 },
  front: { zIndex: 1 },
  card: { alignItems: 'center', gap: 4 },
  text: { ...textStyles.label, maxWidth: '100%', color: palette.pureWhite },
  photo: { alignItems: 'center', marginBottom: 12 },
  tiltedCrown: { position: 'absolute', top: -14, left: -8, transform: [{ rotate: '-32deg' }] },
  badge: {
    position: 'absolute',
    bottom: -10,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
  },
  place: { ...textStyles.label, fontSize: 13 },
  score: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
