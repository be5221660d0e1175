/*
 * Shows the payment sheet of a cohort and the tab that opens it. Both read a Payment object and
 * keep no state of their own: a press calls one of its functions, and the new order, coupon or
 * visibility comes back through the same object. What the sheet contains follows from the cohort
 * and the order, so a member with instalments left sees the steps without the choice of payment
 * type.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffectEvent, useLayoutEffect } from 'react';
import { type DimensionValue, ScrollView, StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { Sheet } from '@/components/overlays/Sheet';
import { SheetTitle } from '@/components/overlays/SheetTitle';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { SectionHeading } from '@/features/selling/Section';
import { NO_COUPON } from '@/state/slices/cohort';

import { hasPaidInFull } from '../cohort/cohortRules';
import { CouponCheckCover, InstallmentPublicCoupon, PrivateCoupon } from './coupons';
import { isProspect, owesInstalments } from './instalments';
import { PaymentBar, PaymentInfo } from './PaymentBar';
import { Stepper } from './Stepper';
import type { Payment } from './usePayment';

/**
 * The first item of each pair is compared with order.mode and handed to pickMode. The const
 * assertion keeps it a literal type instead of a plain string.
 */
const MODES = [
  ['onetime', 'One time payment'],
  ['instalment', 'Instalment plan'],
] as const;

const ModeChoice = ({ payment }: { payment: Payment }) => (
  <View role="radiogroup" aria-label="Payment type" style={styles.group}>
    <SectionHeading title="Choose payment type" />
    {MODES.map(([mode, label]) => {
      const isPicked = mode === payment.order.mode;
      const color = isPicked ? palette.blue : palette.textBlack;
      return (
        <Touchable
          key={mode}
          role="radio"
          label={label}
          aria-checked={isPicked}
          onPress={() => payment.pickMode(mode)}
          style={[styles.mode, isPicked && styles.picked]}
        >
          <Ionicons name={isPicked ? 'radio-button-on' : 'radio-button-off'} size={22} color={color} />
          <Text style={[textStyles.label, { color }]}>{label}</Text>
        </Touchable>
      );
    })}
  </View>
);

/** Also drops the coupon: when its screen opens, when the sheet opens or closes, and when the order changes kind. */
export function PaymentSheet({ payment }: { payment: Payment }) {
  const { cohort, order, coupon, couponsList, couponScope, closeSheet } = payment;
  // An effect event sees the latest payment without being a dependency. With payment itself in the
  // list, the effect would run again whenever that object is replaced, and a code being typed
  // could vanish.
  const dropCoupon = useEffectEvent(() => payment.setCoupon(NO_COUPON));
  // A layout effect runs before painting, so a coupon of the former scope isn't left on view
  // beside the new order.
  useLayoutEffect(() => dropCoupon(), [couponScope]);

  // The cover stands beside the sheet, not within it, so it doesn't depend on isSheetOpen.
  return (
    <>
      <Sheet
        label="Payment details"
        visible={payment.isSheetOpen}
        onClose={closeSheet}
        height={92}
        frame={{
          header: <SheetTitle title="Payment details" onClose={closeSheet} />,
          footer: <PaymentBar payment={payment} isInSheet />,
        }}
      >
        <View style={styles.body}>
          {isProspect(cohort) && <ModeChoice payment={payment} />}
          {order.mode === 'instalment' && (
            <View style={styles.group}>
              {isProspect(cohort) && <SectionHeading title="Instalment details" />}
              <Stepper payment={payment} />
            </View>
          )}
          <View style={styles.group}>
            <SectionHeading title="Offers and Discounts" />
            {couponsList.length > 0 && !coupon.offer && (
              <ScrollView
                horizontal
                keyboardShouldPersistTaps="handled"
                showsHorizontalScrollIndicator={false}
                style={styles.strip}
                contentContainerStyle={styles.cards}
              >
                {couponsList.map((offer) => (
                  <InstallmentPublicCoupon key={offer._id} payment={payment} offer={offer} />
                ))}
              </ScrollView>
            )}
            <PrivateCoupon payment={payment} />
          </View>
          {!hasPaidInFull(cohort) && <PaymentInfo cohort={cohort} quote={payment.quote} />}
        </View>
      </Sheet>
      {coupon.isChecking && <CouponCheckCover />}
    </>
  );
}

/** A tab at the right edge that opens the sheet while instalments remain. */
export function PayNextTab({ payment: { cohort, openSheet }, bottom }: { payment: Payment; bottom: DimensionValue }) {
  // Hides the tab for a cohort without plans too, since owesInstalments asks for at least one.
  if (!owesInstalments(cohort)) return null;
  return (
    <Touchable label="Pay next instalment" onPress={openSheet} style={[styles.tab, { bottom }]}>
      <View style={styles.wallet}>
        <Ionicons name="wallet" size={20} color={palette.primary} />
      </View>
    </Touchable>
  );
}

/**
 * The strip's margin of -16 cancels the body's padding so that cards scroll to the edges, and the
 * padding of 16 in cards lines the first one up again; change them together. The suffix 0F is a
 * hex alpha, 15 of 255 or about 6%, and needs a six-digit hex colour before it.
 */
const styles = StyleSheet.create({
  body: { gap: 24, padding: 16, paddingTop: 8 },
  group: { gap: 12 },
  mode: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.inputBorder,
  },
  picked: { borderColor: palette.blue, backgroundColor: `${palette.blue}0F` },
  strip: { marginHorizontal: -16 },
  cards: { gap: 12, paddingHorizontal: 16 },
  tab: {
    position: 'absolute',
    right: 0,
    width: 49,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRightWidth: 0,
    borderTopLeftRadius: 26,
    borderBottomLeftRadius: 26,
    borderColor: palette.seperator,
    backgroundColor: palette.pureWhite,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.15)',
  },
  wallet: { padding: 8, borderRadius: 20, backgroundColor: palette.pollChosen },
});
