import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { ProfilePurchaseItem, PurchaseKind } from '@/api/community/profile';
import { RoundImage } from '@/components/avatars/RoundImage';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { useMinute } from '@/lib/clock';
import { useAppSelector } from '@/state/store';

import { shortDate, validityOf } from './dates';
import { card } from './styles';

type HeadingProps = { item: ProfilePurchaseItem };

const PackageHeading = ({ item: { title, assets } }: HeadingProps) => (
  <View style={styles.row}>
    <View style={[card, styles.logo]}>
      {assets?.logo ? (
        <RoundImage uri={assets.logo} dia={28} />
      ) : (
        <Ionicons name="cube-outline" size={24} color={palette.grayLight} />
      )}
    </View>
    <Text numberOfLines={1} style={styles.title}>
      {title}
    </Text>
  </View>
);

const CourseHeading = ({ item: { title } }: HeadingProps) => (
  <Text numberOfLines={2} style={styles.title}>
    {title}
  </Text>
);

const channelLabels = {
  zove_channel: 'Channel',
  zove_group: 'Group',
  telegram_channel: 'Telegram Channel',
  telegram_group: 'Telegram Group',
  whatsapp_group: 'Whatsapp Group',
};

function ChannelHeading({ item }: HeadingProps) {
  const picture = useAppSelector(({ community }) => community.community_pic);
  const { type } = item;
  return (
    <>
      <View style={styles.type}>
        {type?.includes('zove') ? (
          <RoundImage uri={picture} dia={16} />
        ) : type?.includes('telegram') ? (
          <Ionicons name="paper-plane" size={16} color="#0088CC" />
        ) : (
          <Ionicons name="logo-whatsapp" size={16} color="#25D366" />
        )}
        <Text style={styles.small}>{type && channelLabels[type]}</Text>
      </View>
      <CourseHeading item={item} />
    </>
  );
}

const kinds = {
  ship: { Heading: PackageHeading, since: 'Last Purchased on', end: 'actual_expiry_on' },
  course: { Heading: CourseHeading, since: 'Recent Enrolled on', end: 'actual_expiry_on' },
  channel: { Heading: ChannelHeading, since: 'Recent Enrolled on', end: 'end_at' },
} as const;

/** One purchase: what was bought, when, and how long it is valid. */
export function PurchaseCard({ kind, item }: { kind: PurchaseKind; item: ProfilePurchaseItem }) {
  const { Heading, since, end } = kinds[kind];
  const validity = validityOf(item.is_lifetime, item[end], useMinute());
  return (
    <View style={styles.card}>
      <Heading item={item} />
      <View style={styles.row}>
        <View style={styles.fact}>
          <Text style={styles.value}>{shortDate(item.createdAt)}</Text>
          <Text style={styles.small}>{since}</Text>
        </View>
        {validity && (
          <>
            <View style={styles.divider} />
            <View style={styles.fact}>
              {validity.value && <Text style={[styles.value, validity.isSoon && styles.soon]}>{validity.value}</Text>}
              <Text style={styles.small}>{validity.label}</Text>
            </View>
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.seperator,
    backgroundColor: palette.pureWhite,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  logo: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  title: { ...fontStyles.CircularStdMedium, flexShrink: 1, fontSize: 16, lineHeight: 22, color: palette.textBlack },
  type: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: -8 },
  fact: { flex: 1, gap: 2 },
  value: { ...fontStyles.CircularStdMedium, fontSize: 14, lineHeight: 20, color: palette.textBlack },
  soon: { color: palette.danger },
  small: { fontSize: 13, lineHeight: 18, color: palette.grayLight },
  divider: { width: 1, alignSelf: 'stretch', backgroundColor: palette.seperator },
});
