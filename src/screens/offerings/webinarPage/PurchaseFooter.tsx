import { StyleSheet, View } from 'react-native';

import type { OfferCheckResult } from '@/api/account/coupons';
import type { WebinarRecord } from '@/api/account/webinars';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { BuyBar } from '@/features/selling/BuyBar';
import { priceToPay, rupees } from '@/features/selling/prices';

import { dateLine } from './webinarRules';

type Props = {
  record: WebinarRecord;
  coupon: OfferCheckResult | undefined;
  /** Offers the master subscription, which has no price here. */
  isGated: boolean;
  onPress: () => void;
};

export function PurchaseFooter({ record, coupon, isGated, onPress }: Props) {
  const date = dateLine(record);
  return (
    <BuyBar icon={isGated ? 'star' : 'cart'} label={isGated ? 'SUBSCRIBE' : 'BUY NOW'} onPress={onPress}>
      {!isGated && (
        <View style={styles.prices}>
          {coupon && <Text style={styles.former}>{rupees(record.fees)}</Text>}
          <Text style={textStyles.title}>{rupees(priceToPay(record.fees, coupon))}</Text>
        </View>
      )}
      {date && <Text style={textStyles.caption}>{date}</Text>}
    </BuyBar>
  );
}

const styles = StyleSheet.create({
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  former: { ...textStyles.note, textDecorationLine: 'line-through' },
});
