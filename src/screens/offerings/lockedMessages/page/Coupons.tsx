import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { accountApi, asPromise, errorMessage, isUnanswered, requireRecord } from '@/api';
import type { OfferCheckResult, OfferEntry } from '@/api/account/coupons';
import type { LockedMessageRecord } from '@/api/account/lockedMessages';
import { Touchable } from '@/components/buttons/Touchable';
import { useSheet } from '@/components/overlays/useSheet';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { AppliedCoupon } from '@/features/selling/CouponCodeBlock';
import { CouponDialog } from '@/features/selling/CouponDialog';
import { couponText } from '@/features/selling/prices';
import { showSnackbar } from '@/state/snackbar';

import { CodeChip } from '../../coupons/OfferList';
import { discountText, offersOf } from '../../coupons/offerRules';
import { CARD_PADDING } from '../content/cardParts';

const APPLIED = '#1B5E20';

function OfferTile({ offer, isApplied, onPress }: { offer: OfferEntry; isApplied: boolean; onPress: () => void }) {
  const action = isApplied ? 'APPLIED' : 'APPLY';
  return (
    <Touchable
      label={`${offer.code}, ${discountText(offer)}, ${action}`}
      onPress={isApplied ? undefined : onPress}
      style={[styles.tile, isApplied && styles.appliedTile]}
    >
      <CodeChip code={offer.code} />
      <Text style={styles.discount}>{discountText(offer)}</Text>
      <View style={styles.row}>
        {isApplied && <Ionicons name="checkmark-done" size={18} color={APPLIED} />}
        <Text style={[styles.action, isApplied && styles.applied]}>{action}</Text>
      </View>
    </Touchable>
  );
}

type Props = {
  message: LockedMessageRecord;
  coupon: OfferCheckResult | undefined;
  onChange: (coupon: OfferCheckResult | undefined) => void;
};

export function Coupons({ message, coupon, onChange }: Props) {
  const offers = offersOf(message.offer_obj);
  const dialog = useSheet();
  // A new key clears the typed code.
  const [dialogKey, setDialogKey] = useState(0);
  if (!offers.length && !message.showCodeAdd && !coupon) return null;

  const check = (offer: string) =>
    asPromise(accountApi.verifyLockedMessageOfferCode, { offer, lockedMessageID: message.id })
      .then(({ data }) => requireRecord(data, 'code'))
      .catch((reason: unknown) => {
        const refusal = errorMessage(reason, '');
        if (refusal && !isUnanswered(reason)) return { refusal };
        throw reason;
      });

  function replaceCoupon(next: OfferCheckResult | undefined) {
    onChange(next);
    setDialogKey((key) => key + 1);
    if (next) showSnackbar('Code applied successfully!');
  }

  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Ionicons aria-hidden name="pricetag" size={18} color={themeColors.primary_color} />
        <Text role="heading" style={styles.heading}>
          Coupon Codes
        </Text>
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.scroller}
        contentContainerStyle={styles.tiles}
      >
        {offers.map((offer) => (
          <OfferTile
            key={offer._id}
            offer={offer}
            isApplied={offer.code === coupon?.code}
            onPress={() => onChange(offer)}
          />
        ))}
        {message.showCodeAdd && (
          <Touchable label="Have a code?" onPress={dialog.open} style={styles.tile}>
            <Ionicons name="ticket-outline" size={24} color={themeColors.primary_color} />
            <Text style={styles.action}>Have a code?</Text>
          </Touchable>
        )}
      </ScrollView>
      {coupon && <AppliedCoupon text={couponText(coupon)} onRemove={() => replaceCoupon(undefined)} />}
      <CouponDialog
        key={dialogKey}
        visible={dialog.visible}
        onClose={dialog.close}
        check={check}
        onApply={replaceCoupon}
        ignoresEmpty
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  heading: { ...textStyles.label, color: themeColors.primary_color },
  scroller: { marginHorizontal: -CARD_PADDING },
  tiles: { gap: 8, paddingHorizontal: CARD_PADDING },
  tile: {
    minWidth: 120,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 12,
    borderColor: palette.gray,
  },
  appliedTile: { borderStyle: 'solid', borderColor: APPLIED, backgroundColor: palette.rightGround },
  discount: { ...textStyles.note, color: palette.textBlack },
  action: { ...textStyles.label, fontSize: 14, color: themeColors.primary_color },
  applied: { color: APPLIED },
});
