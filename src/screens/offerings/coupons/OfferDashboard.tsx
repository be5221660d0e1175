import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { DeadEnd } from '@/components/DeadEnd';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { NoContent } from '@/components/query/NoContent';
import { QueryView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { useOffering } from '@/features/selling/useOffering';
import type { ScreenProps } from '@/navigation/params';
import type { CouponKindKey, OfferDashboardParams } from '@/navigation/params/offerings';
import { push } from '@/navigation/rootNavigation';

import { couponKinds, kindKeyOf } from './kinds';
import { OfferList } from './OfferList';
import { dashboardFacts, offersOf } from './offerRules';

const TITLE = 'Offer Dashboard';
const NOTE =
  '* Kindly note that upon adding multiple subscription plans, any flat discount OFF coupons will become invalid and expire.';

export default function OfferDashboard({ route: { params } }: ScreenProps<'OfferDashboard'>) {
  const kindKey = kindKeyOf(params?.channelType);
  if (!params?.channelID) return <DeadEnd title={TITLE} text="No offering was chosen." />;
  if (!kindKey) return <DeadEnd title={TITLE} text="This kind of offering has no offers." />;
  return <Dashboard {...params} kindKey={kindKey} />;
}

function Dashboard({
  kindKey,
  channelID,
  offeringPrice,
  offeringPlans,
  url,
}: OfferDashboardParams & { kindKey: CouponKindKey }) {
  const kind = couponKinds[kindKey];
  const { query } = useOffering([channelID, 'offers'], async () => offersOf(await kind.read(channelID)));
  const offering = { channelType: kindKey, channelID };

  return (
    <View style={styles.fill}>
      <ScreenHeader title={TITLE} />
      <QueryView query={query}>
        {(offers) => (
          <ScrollView contentContainerStyle={styles.content}>
            <Text style={styles.note}>{NOTE}</Text>
            <OfferList
              offers={offers}
              factsOf={dashboardFacts}
              link={url}
              onEdit={(initialOffer) => push('AddOfferSubscription', { ...offering, editOffer: true, initialOffer })}
              expire={(offerId) => kind.expire(channelID, offerId)}
            />
            {!offers.length && (
              <View style={styles.empty}>
                <NoContent icon="pricetags-outline" subText="No offers launched yet!" />
              </View>
            )}
            <Button
              icon="add-outline"
              label="Add Offer"
              onPress={() => push('AddOfferSubscription', { ...offering, offeringPrice, offeringPlans })}
            />
          </ScrollView>
        )}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The snackbar must not cover the button at the end.
  content: { gap: 16, padding: 16, paddingBottom: 88 },
  note: { ...textStyles.note, padding: 12, overflow: 'hidden', borderRadius: 12, backgroundColor: palette.itemSep },
  empty: { paddingVertical: 32 },
});
