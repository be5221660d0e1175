import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { MemberProfile } from '@/api/community/profile';
import { Avatar } from '@/components/avatars/Avatar';
import type { IconName } from '@/components/icons';
import { Image } from '@/components/pictures/Image';
import { ClockText } from '@/components/text/ClockText';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { formatCount } from '@/lib/format/numbers';
import { fullName } from '@/lib/format/words';
import { useAppSelector } from '@/state/store';

import { lastSeenText, shortDate } from './dates';
import { card } from './styles';

const Fact = ({ icon, label, value }: { icon: IconName; label: string; value: string }) => (
  <View style={styles.fact}>
    <Text numberOfLines={2} style={styles.value}>
      {value}
    </Text>
    <View style={styles.line}>
      <Ionicons name={icon} size={14} color={palette.grayLight} />
      <Text style={styles.small}>{label}</Text>
    </View>
  </View>
);

function Coins({ coin_details, score }: MemberProfile) {
  const isShown = useAppSelector(({ communityMetadata }) => communityMetadata.show_leaderboard);
  if (!isShown || !coin_details?.name) return <View style={styles.noCoins} />;
  return (
    <View style={styles.coins}>
      <Image source={coin_details.image} transition={150} style={styles.coin} />
      <Text numberOfLines={1} style={styles.count}>
        {formatCount(score ?? 0)}
      </Text>
      <Text numberOfLines={1} style={styles.coinName}>
        {coin_details.name}
      </Text>
    </View>
  );
}

/** The summary card at the top of a profile. */
export function DetailsCard({ profile }: { profile: MemberProfile }) {
  const { profile_pic_url, first_name, last_name, last_seen, joined_community_at, address } = profile;
  const name = fullName(profile);
  return (
    <View style={[card, styles.card]}>
      <View style={styles.top}>
        {(profile_pic_url || name) && (
          <Avatar
            uri={profile_pic_url}
            name={first_name?.trim() || last_name}
            size={profile_pic_url ? 48 : 40}
            fontSize={18}
            showBorder={profile.is_paid_user}
          />
        )}
        <View style={styles.names}>
          {name ? (
            <View style={styles.line}>
              <Text accessibilityRole="header" numberOfLines={2} style={styles.name}>
                {name}
              </Text>
              {profile.is_premium_member && (
                <Ionicons
                  name="checkmark-circle"
                  size={20}
                  color={themeColors.primaryGradient_color}
                  accessibilityLabel="Premium member"
                />
              )}
            </View>
          ) : null}
          {last_seen ? (
            <View style={styles.line}>
              <View style={styles.dot} />
              <ClockText text={(now) => `Last seen: ${lastSeenText(last_seen, now)}`} style={styles.small} />
            </View>
          ) : null}
        </View>
      </View>
      <Coins {...profile} />
      <View style={styles.facts}>
        {joined_community_at ? (
          <Fact icon="calendar-outline" label="Member Since" value={shortDate(joined_community_at)} />
        ) : null}
        {address?.location ? <Fact icon="location-outline" label="Location" value={address.location} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The border and the deeper shadow set it off from the cards that scroll under it.
  card: {
    zIndex: 1,
    marginTop: -80,
    marginHorizontal: 16,
    padding: 16,
    borderWidth: 1,
    borderColor: palette.seperator,
    boxShadow: '0 6px 16px rgba(26, 19, 38, 0.2)',
  },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  names: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: {
    ...fontStyles.CircularStdBold,
    flexShrink: 1,
    minWidth: 0,
    fontSize: 20,
    lineHeight: 26,
    color: palette.textBlack,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: palette.green },
  small: { fontSize: 13, lineHeight: 18, color: palette.grayLight },
  noCoins: { height: 24 },
  coins: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    marginVertical: 16,
    paddingVertical: 4,
    paddingLeft: 6,
    paddingRight: 12,
    borderRadius: 16,
    backgroundColor: palette.goldBase1,
  },
  coin: { width: 21, height: 21, borderRadius: 10.5 },
  count: { ...fontStyles.CircularStdBold, fontSize: 14, color: palette.textBlack },
  coinName: { flexShrink: 1, fontSize: 14, color: palette.textBlack },
  facts: { flexDirection: 'row', gap: 16 },
  fact: { flex: 1, gap: 4 },
  value: { ...fontStyles.CircularStdMedium, fontSize: 15, lineHeight: 20, color: palette.textBlack },
});
