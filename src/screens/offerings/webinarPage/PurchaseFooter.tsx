import { StyleSheet, View } from 'react-native';

import type { OfferCheckResult } from '@/api/account/coupons';
import type { WebinarRecord } from '@/api/account/webinars';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { BuyBar } from '@/features/selling/BuyBar';
import { priceToPay, rupees } from '@/features/selling/prices';

import { type Access, dateLine } from './webinarRules';

type Props = {
  record: WebinarRecord;
  coupon: OfferCheckResult | undefined;
  offer: NonNullable<Access['offer']>;
  isFree: boolean;
  onPress: () => void;
};

export function PurchaseFooter({ record, coupon, offer, isFree, onPress }: Props) {
  const date = dateLine(record);
  const price = isFree ? 0 : priceToPay(record.fees, coupon);
  // The master subscription has no price here.
  const isTicket = offer === 'ticket';
  return (
    <BuyBar icon={isTicket ? 'cart' : 'star'} label={isTicket ? 'BUY NOW' : 'SUBSCRIBE'} onPress={onPress}>
      {isTicket && (
        <View style={styles.prices}>
          {(coupon || isFree) && <Text style={styles.former}>{rupees(record.fees)}</Text>}
          <Text style={textStyles.title}>{rupees(price)}</Text>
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
