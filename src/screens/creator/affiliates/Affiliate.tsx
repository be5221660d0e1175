import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import type { AffiliateLink } from '@/api/account/affiliates';
import { Avatar } from '@/components/avatars/Avatar';
import { Touchable } from '@/components/buttons/Touchable';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import type { IconName } from '@/components/icons';
import { LoadMoreList } from '@/components/lists/LoadMoreList';
import { Loader } from '@/components/query/Loader';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { VerifiedBadge } from '@/features/people/VerifiedBadge';
import { formatTime } from '@/lib/format/time';
import { navigate } from '@/navigation/rootNavigation';

import { figuresOf, ledgerParamsOf } from './affiliates';
import { OffeingType, SellingState } from './badges';
import { NOTHING_SHARED, useAffiliateRows } from './useAffiliateRows';

type FigureProps = { icon: IconName; before?: string; parts: string[] };

const Figure = ({ icon, before, parts: [value, unit] }: FigureProps) => (
  <View style={styles.line}>
    <Ionicons name={icon} size={18} color={themeColors.primary_color} />
    <Text style={textStyles.note}>
      {before}
      <Text style={styles.value}>{value}</Text> {unit}
    </Text>
  </View>
);

function AffiliateView({ link }: { link: AffiliateLink }) {
  const params = ledgerParamsOf(link);
  const figures = figuresOf(link);
  const label = [params.c_n, ...Object.values(figures).map((parts) => parts.join(' '))].join(', ');
  return (
    <Touchable label={label} onPress={() => navigate('AffiliateLedger', params)} style={styles.card}>
      <View style={styles.top}>
        <Avatar uri={params.c_pic} name={params.c_n} size={60} />
        <View style={styles.titles}>
          <View style={styles.nameLine}>
            <Text numberOfLines={1} style={styles.name}>
              {params.c_n}
            </Text>
            {params.verified && <VerifiedBadge size={16} />}
          </View>
          <OffeingType type={params.offeringType} c_type={params.c_type} />
          <SellingState status={params.c_status} />
        </View>
        <View style={styles.forward}>
          <Ionicons name="chevron-forward" size={16} color={palette.pureWhite} />
        </View>
      </View>
      <View style={styles.figures}>
        <Figure icon="navigate-outline" parts={figures.clicks} />
        <Figure icon="bag-handle-outline" parts={figures.purchases} />
        <Figure icon="cash-outline" parts={figures.earnings} />
        <Figure icon="calendar-outline" before="created on " parts={[formatTime(link.createdAt, 'DD MMM YYYY')]} />
      </View>
    </Touchable>
  );
}

/** The offerings whose link the member has shared, and what each has earned them. */
export default function Affiliate() {
  const query = useAffiliateRows([], (page) => asPromise(accountApi.fetchAffiliateData, page));
  return (
    <View style={styles.page}>
      <ScreenHeader title="Affiliate Dashboard" />
      <LoadMoreList
        query={query}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => <AffiliateView link={item} />}
        estimatedItemSize={245}
        loading={<Loader />}
        empty={NOTHING_SHARED}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.blueBackground },
  list: { paddingTop: 10, paddingBottom: 10 },
  card: {
    gap: 12,
    marginHorizontal: 16,
    marginVertical: 6,
    padding: 16,
    borderRadius: 12,
    backgroundColor: palette.pureWhite,
  },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  titles: { flex: 1, alignItems: 'flex-start', gap: 4 },
  nameLine: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { ...textStyles.label, flexShrink: 1 },
  forward: { padding: 4, borderRadius: 14, backgroundColor: themeColors.primary_color },
  figures: { gap: 8, paddingTop: 12, borderTopWidth: 1, borderColor: palette.seperator },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: { ...fontStyles.CircularStdMedium, color: palette.textBlack },
});
