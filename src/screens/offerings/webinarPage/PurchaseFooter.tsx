import { StyleSheet, View } from 'react-native';

import type { OfferCheckResult } from '@/api/account/coupons';
import type { WebinarRecord } from '@/api/account/webinars';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { BuyBar } from '@/features/selling/BuyBar';
import { priceToPay, rupees } from '@/features/selling/prices';

import { dateLine } from './webinarRules';

type Props = { record: WebinarRecord; coupon: OfferCheckResult | undefined; isFree: boolean; onPress: () => void };

export function StartLine({ record }: Pick<Props, 'record'>) {
  const date = dateLine(record);
  return date ? <Text style={textStyles.caption}>{date}</Text> : null;
}

export const PurchaseFooter = ({ record, coupon, isFree, onPress }: Props) => (
  <BuyBar onPress={onPress}>
    <View style={styles.prices}>
      {(coupon || isFree) && <Text style={styles.former}>{rupees(record.fees)}</Text>}
      <Text style={textStyles.title}>{rupees(isFree ? 0 : priceToPay(record.fees, coupon))}</Text>
    </View>
    <StartLine record={record} />
  </BuyBar>
);

const styles = StyleSheet.create({
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  former: { ...textStyles.note, textDecorationLine: 'line-through' },
});
