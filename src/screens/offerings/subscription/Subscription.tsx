import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import type { ChannelRecord } from '@/api/account/channels';
import type { OfferCheckResult } from '@/api/account/coupons';
import type { SubscriptionExtendDetails } from '@/api/account/subscriptions';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { PullToRefresh } from '@/components/lists/PullToRefresh';
import { QueryView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { useBackKey } from '@/components/useBackKey';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { kinds, type OfferedKind } from '@/features/chats/kinds';
import { ActionButton } from '@/features/selling/ActionButton';
import { planAddress, useReceipt } from '@/features/selling/checkout';
import { CouponCodeBlock } from '@/features/selling/CouponCodeBlock';
import { PlanRow } from '@/features/selling/PlanRow';
import { SectionHeading } from '@/features/selling/Section';
import type { OfferingsRoutes } from '@/navigation/params/offerings';
import { openOverHome } from '@/navigation/rootNavigation';
import { openUrl } from '@/state/links/salesPage';

import { summaryOf } from './subscriptionRules';
import { useStopping, useSubscription } from './useSubscription';

type Props = { route: { params: OfferingsRoutes['ManageChannelSubscription'] } };

const StopButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <View style={styles.stop}>
    <ActionButton label={label} color={palette.danger} onPress={onPress} />
  </View>
);

function Subscription({ kind, route: { params } }: Props & { kind: OfferedKind }) {
  const refCode = params?.channelObj?.channelData?.c_url_idf || params?.refCode;
  const { query, loadedAt } = useSubscription(kind, refCode);
  const { isStopping, stop } = useStopping(kind, query.refetch);
  const [coupon, setCoupon] = useState<OfferCheckResult>();
  const receipt = useReceipt(query.data?.currentSubObj?.end_at);
  useBackKey(useIsFocused() && kind.name === 'channel', openOverHome);

  const addedByOwner = ({ _id }: ChannelRecord) => (
    <View style={styles.column}>
      <Text style={[styles.card, styles.notice]}>
        {`You have been added directly by owner of this ${kind.name}. There is no paid subscription active for you.`}
      </Text>
      <StopButton label={`LEAVE ${kind.name.toUpperCase()}`} onPress={() => void stop(_id)} />
    </View>
  );

  const extension = (record: ChannelRecord) => (
    <View style={[styles.card, styles.plans]}>
      <SectionHeading icon="pricetag" title="Extend your subscription" />
      {record.c_plan_array?.map((plan) => (
        <PlanRow
          key={plan.planID}
          plan={plan}
          coupon={coupon}
          action="EXTEND"
          onPress={() => openUrl(planAddress(record, plan.planID, coupon?.code), receipt)}
        />
      ))}
      <CouponCodeBlock
        coupon={coupon}
        onChange={setCoupon}
        check={async (offer) =>
          (await asPromise(accountApi.verifyZoveOffer, { channelID: record._id, offer, type: kind.couponType })).data
        }
      />
    </View>
  );

  function paid(details: SubscriptionExtendDetails) {
    const { rows, canExtend, stoppableID } = summaryOf(details, loadedAt);
    return (
      <ScrollView
        contentContainerStyle={styles.column}
        keyboardShouldPersistTaps="handled"
        refreshControl={<PullToRefresh refreshing={query.isFetching} onRefresh={() => void query.refetch()} />}
      >
        <View style={styles.card}>
          {rows.map(({ label, value }) => (
            <View key={label} style={styles.row}>
              <Text style={styles.label}>{label}</Text>
              <Text style={textStyles.label}>{value}</Text>
            </View>
          ))}
        </View>
        {canExtend && extension(details.channelDetail)}
        {stoppableID ? (
          <StopButton label="STOP SUBSCRIPTION" onPress={() => void stop(details.channelDetail._id, stoppableID)} />
        ) : null}
      </ScrollView>
    );
  }

  return (
    <View style={styles.page}>
      <ScreenHeader title="Subscription" />
      <QueryView query={isStopping ? { ...query, data: undefined, error: undefined } : query}>
        {(details) => (details.onlyAddedByAdmin ? addedByOwner(details.channelDetail) : paid(details))}
      </QueryView>
    </View>
  );
}

export const ManageChannelSubscription = ({ route }: Props) => <Subscription kind={kinds.channel} route={route} />;
export const ManageGroupSubscription = ({ route }: Props) => <Subscription kind={kinds.group} route={route} />;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.itemSep },
  column: { gap: 16, padding: 16 },
  card: { gap: 16, padding: 16, borderRadius: 12, backgroundColor: palette.pureWhite },
  notice: { ...textStyles.body, overflow: 'hidden', textAlign: 'center' },
  plans: { gap: 12, paddingBottom: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  label: { ...textStyles.body, color: palette.grayLight },
  stop: { borderRadius: 12, paddingVertical: 4, backgroundColor: palette.pureWhite },
});
