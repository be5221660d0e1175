import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { DeadEnd } from '@/components/DeadEnd';
import { FormScroll } from '@/components/forms/FormScroll';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { QueryView } from '@/components/query/QueryView';
import { SectionHeading } from '@/features/selling/Section';
import type { ScreenProps } from '@/navigation/params';
import { goBack } from '@/navigation/rootNavigation';

import type { Cohort } from '../cohort/cohortRules';
import { PendingCohort } from '../cohort/parts';
import { useCohort } from '../cohort/useCohort';
import { CouponCheckCover, PrivateCoupon, PublicCoupon } from './coupons';
import { usePayment } from './usePayment';

function Coupons({ cohort }: { cohort: Cohort }) {
  const payment = usePayment(cohort);
  const { coupon, publicOffers, oneTimeCoupons } = payment;
  const isDone = useIsFocused() && !!coupon.offer;
  useEffect(() => {
    if (isDone) goBack();
  }, [isDone]);

  const groups = [
    { title: 'Best coupon for you', offers: oneTimeCoupons.slice(0, 1) },
    { title: 'Other Coupons', offers: oneTimeCoupons.slice(1) },
  ].filter(({ offers }) => offers.length);

  return (
    <View style={styles.fill}>
      <ScreenHeader />
      <FormScroll>
        <PrivateCoupon payment={payment} />
        <QueryView query={publicOffers}>
          {() =>
            groups.map(({ title, offers }) => (
              <View key={title} style={styles.group}>
                <SectionHeading title={title} />
                {offers.map((offer) => (
                  <PublicCoupon key={offer._id} payment={payment} offer={offer} />
                ))}
              </View>
            ))
          }
        </QueryView>
      </FormScroll>
      {coupon.isChecking && <CouponCheckCover />}
    </View>
  );
}

function CouponsLoader({ refCode }: { refCode: string }) {
  const query = useCohort(refCode);
  return query.data ? <Coupons cohort={query.data} /> : <PendingCohort query={query} />;
}

export default function AllCoupons({ route: { params: { refCode } = {} } }: ScreenProps<'AllCoupons'>) {
  return refCode ? <CouponsLoader key={refCode} refCode={refCode} /> : <DeadEnd text="This cohort does not exist" />;
}

const styles = StyleSheet.create({ fill: { flex: 1 }, group: { gap: 12, marginTop: 8 } });
