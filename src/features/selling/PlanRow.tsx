import { StyleSheet, View } from 'react-native';

import type { OfferCheckResult } from '@/api/account/coupons';
import type { OfferedPlan } from '@/api/records';
import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { periodLabel, priceToPay, rupees } from './prices';

type Props = { plan: OfferedPlan; coupon?: OfferCheckResult; action?: string; onPress: () => void };

/** One plan with the price to pay. The whole row is the button. */
export function PlanRow({ plan, coupon, action = 'SUBSCRIBE', onPress }: Props) {
  const price = rupees(priceToPay(plan.channelPrice, coupon));
  const period = periodLabel(plan);
  return (
    <Touchable label={`${action}, ${price} ${period ?? ''}`.trim()} onPress={onPress} style={styles.row}>
      <View style={styles.texts}>
        {plan.discountPercentage ? <Text style={styles.badge}>{`${plan.discountPercentage} % OFF`}</Text> : null}
        <View style={styles.prices}>
          {coupon && <Text style={styles.former}>{rupees(plan.channelPrice)}</Text>}
          <Text style={styles.price}>{price}</Text>
        </View>
        {period && <Text style={styles.period}>{period}</Text>}
      </View>
      <Text style={styles.subscribe}>{action}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 12,
    backgroundColor: palette.itemSep,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
  badge: {
    ...fontStyles.CircularStdBold,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 12,
    color: palette.pureWhite,
    backgroundColor: palette.offerPink,
  },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  former: { fontSize: 15, color: palette.grayLight, textDecorationLine: 'line-through' },
  price: { ...fontStyles.CircularStdBold, fontSize: 20, lineHeight: 26, color: palette.textBlack },
  period: { fontSize: 14, lineHeight: 20, color: palette.grayLight },
  subscribe: {
    ...fontStyles.CircularStdBold,
    paddingHorizontal: 12,
    paddingVertical: 12,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 13,
    color: palette.pureWhite,
    backgroundColor: palette.offerGreen,
  },
});
