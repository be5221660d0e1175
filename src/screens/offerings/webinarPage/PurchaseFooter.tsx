import { StyleSheet, View } from 'react-native';

import type { OfferCheckResult } from '@/api/account/coupons';
import type { WebinarRecord } from '@/api/account/webinars';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { ActionButton } from '@/features/selling/ActionButton';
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
    <BelowSnackbar style={styles.bar}>
      <View style={styles.texts}>
        {!isGated && (
          <View style={styles.prices}>
            {coupon && <Text style={styles.former}>{rupees(record.fees)}</Text>}
            <Text style={textStyles.title}>{rupees(priceToPay(record.fees, coupon))}</Text>
          </View>
        )}
        {date && <Text style={textStyles.caption}>{date}</Text>}
      </View>
      <View style={styles.button}>
        <ActionButton
          icon={isGated ? 'star' : 'cart'}
          label={isGated ? 'SUBSCRIBE' : 'BUY NOW'}
          color={palette.pureWhite}
          background={palette.offerGreen}
          onPress={onPress}
        />
      </View>
    </BelowSnackbar>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: palette.pureWhite,
    boxShadow: '0 -2px 12px rgba(0, 0, 0, 0.12)',
  },
  texts: { flex: 1 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  former: { ...textStyles.note, textDecorationLine: 'line-through' },
  button: { minWidth: 128, minHeight: 48 },
});
