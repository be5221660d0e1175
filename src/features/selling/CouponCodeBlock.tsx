import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { OfferCheckResult } from '@/api/account/coupons';
import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import { useSheet } from '@/components/overlays/useSheet';
import { Announced } from '@/components/text/Announced';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { type CouponCheck, CouponDialog } from './CouponDialog';
import { couponText } from './prices';

export const AppliedCoupon = ({ text, onRemove }: { text: string; onRemove: () => void }) => (
  <View style={styles.applied}>
    <Ionicons name="gift" size={18} color={palette.offerGreen} />
    <Announced style={styles.appliedText}>{text}</Announced>
    <IconButton icon="close" label="Remove coupon" size={20} color={palette.offerGreen} onPress={onRemove} />
  </View>
);

type Props = {
  coupon: OfferCheckResult | undefined;
  onChange: (coupon: OfferCheckResult | undefined) => void;
  check: CouponCheck;
  /** Returns the applied coupon's label. */
  textOf?: (coupon: OfferCheckResult) => string;
};

/** Shows the applied coupon, and a link to enter one. */
export function CouponCodeBlock({ coupon, onChange, check, textOf = couponText }: Props) {
  const dialog = useSheet();
  return (
    <View>
      {coupon && <AppliedCoupon text={textOf(coupon)} onRemove={() => onChange(undefined)} />}
      <Button label="Have a coupon code?" onPress={dialog.open} quiet />
      <CouponDialog visible={dialog.visible} onClose={dialog.close} check={check} onApply={onChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  applied: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 12,
    borderRadius: 12,
    backgroundColor: palette.greenBase3,
  },
  appliedText: { ...fontStyles.CircularStdMedium, flex: 1, fontSize: 14, color: palette.offerGreen },
});
