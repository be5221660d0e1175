import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import type { AutomationGroupRecord } from '@/api/account/automationGroups';
import type { OfferCheckResult } from '@/api/account/coupons';
import type { OfferedPlan } from '@/api/records';
import { RoundView } from '@/components/avatars/RoundView';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { CouponCodeBlock } from '@/features/selling/CouponCodeBlock';
import { PlanRow } from '@/features/selling/PlanRow';
import { periodLabel, rupees } from '@/features/selling/prices';
import { Section } from '@/features/selling/Section';

import { expiryText } from './groupRules';

type Plans = { plans: AutomationGroupRecord['c_plan_array'] };

export const OwnerPlans = ({ plans }: Plans) =>
  plans && (
    <Section icon="card" title="Subscription Plans">
      {plans.map((plan, index) => (
        <View key={plan.planID ?? index} style={styles.row}>
          <RoundView char={index + 1} size={28} fontSize={14} backgroundColor={themeColors.primary_color} />
          <Text style={textStyles.heading}>{rupees(plan.channelPrice)}</Text>
          <Text style={styles.period}>{periodLabel(plan)}</Text>
        </View>
      ))}
    </Section>
  );

export const BoughtPlans = ({ plans }: Plans) =>
  plans && (
    <Section icon="checkmark-circle" title="Your subscribed plan">
      {plans.map((plan, index) => (
        <View key={plan.planID ?? index} style={styles.row}>
          <Text style={textStyles.label}>{expiryText(plan)}</Text>
        </View>
      ))}
    </Section>
  );

/** The page's one coupon, shared by the plans to buy and the plans to extend with. */
export function useGroupCoupon(channelID = '') {
  const [coupon, onChange] = useState<OfferCheckResult>();
  const check = async (offer: string) => (await asPromise(accountApi.verifyAutomationoffer, { channelID, offer })).data;
  return { coupon, onChange, check };
}

type Props = {
  title: string;
  action: string;
  plans: OfferedPlan[] | undefined;
  entry: ReturnType<typeof useGroupCoupon>;
  onChoose: (planID: string) => void;
};

export const PlansForSale = ({ title, action, plans, entry, onChoose }: Props) => (
  <Section icon="card" title={plans && title}>
    {plans?.map((plan, index) => (
      <PlanRow
        key={plan.planID ?? index}
        plan={plan}
        coupon={entry.coupon}
        action={action}
        onPress={() => plan.planID && onChoose(plan.planID)}
      />
    ))}
    <CouponCodeBlock {...entry} />
  </Section>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 12,
    backgroundColor: palette.itemSep,
  },
  period: { ...textStyles.note, flex: 1 },
});
