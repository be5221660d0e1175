/*
 * Offers the ways to use a coupon: a field for a typed code, cards for public offers, and a
 * section that joins both. Typing goes to payment.setCoupon, and each Apply goes to
 * payment.applyNewOffer; the outcome is read back from payment.coupon, so no component here keeps
 * state. While an offer is applied, the field is read-only and the section hides its card, until
 * NO_COUPON resets the coupon. The cover shows only on the focused screen, because a portal could
 * otherwise lay it over another one.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { PublicOffer } from '@/api/community/cohorts';
import { Touchable } from '@/components/buttons/Touchable';
import { PlainField } from '@/components/forms/PlainField';
import { Portal } from '@/components/overlays/Portal';
import { Loader } from '@/components/query/Loader';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { SectionHeading } from '@/features/selling/Section';
import { navigate } from '@/navigation/rootNavigation';
import { NO_COUPON } from '@/state/slices/cohort';

import { CohortPicture } from '../cohort/parts';
import { couponTexts } from './paymentRules';
import type { Payment } from './usePayment';

type FieldProps = { payment: Payment };

/** The field for a typed code, with the outcome of the last check. */
export function PrivateCoupon({ payment }: FieldProps) {
  // An offer here means that a code has been accepted. It locks the field, shows the tick and
  // turns the message green.
  const { inputCode, offer, message, isRefused } = payment.coupon;
  // A refusal wins over an offer. Clear and Remove do the same, a reset to NO_COUPON, and differ
  // only in their wording.
  const action = isRefused ? 'Clear' : offer ? 'Remove' : 'Apply';

  // Shared by the button and the keyboard's done key. It passes no plan id, unlike the cards in
  // the sheet, as a typed code comes without one.
  function apply() {
    Keyboard.dismiss();
    payment.applyNewOffer(inputCode);
  }

  // Emptying the field drops the last message, while further typing passes it along. The done key
  // bypasses the button and its disabled state, so it has to check for an empty field and an
  // applied offer itself.
  return (
    <View style={styles.group}>
      <View style={styles.ticket}>
        <PlainField
          aria-label="Coupon code"
          placeholder="Type coupon code here"
          placeholderTextColor={palette.hint}
          autoCapitalize="characters"
          autoCorrect={false}
          returnKeyType="done"
          readOnly={!!offer}
          value={inputCode}
          onChangeText={(text) => payment.setCoupon({ inputCode: text, message: text ? message : undefined })}
          onSubmitEditing={() => inputCode && !offer && apply()}
          style={styles.field}
        />
        {offer && (
          <Ionicons aria-hidden name="checkmark-circle" size={22} color={palette.offerGreen} style={styles.tick} />
        )}
        <View style={styles.perforation} />
        <Touchable
          label={action}
          disabled={!inputCode}
          onPress={action === 'Apply' ? apply : () => payment.setCoupon(NO_COUPON)}
          style={styles.stub}
        >
          <Text style={textStyles.label}>{action}</Text>
        </Touchable>
      </View>
      {message ? (
        <Announced style={[textStyles.note, { color: offer ? palette.offerGreen : palette.danger }]}>
          {message}
        </Announced>
      ) : null}
    </View>
  );
}

type CardProps = { payment: Payment; offer: PublicOffer };

const Badge = ({ isPercent }: { isPercent: boolean }) => (
  <CohortPicture isRound name={isPercent ? 'percentCoupon' : 'flatCoupon'} size={40} color={palette.offerGreen} />
);

/** The card of a one-time coupon. */
export function PublicCoupon({ payment, offer }: CardProps) {
  // Unlike the card in the sheet, this one shows no scope and passes no plan id, since a one-time
  // payment isn't split into plans.
  const { isPercent, discount, saving } = couponTexts(payment.cohort, offer);
  return (
    <View style={styles.card}>
      <View style={styles.about}>
        <Badge isPercent={isPercent} />
        <View style={styles.fill}>
          <Text style={textStyles.label}>{`${discount} - ${offer.code}`}</Text>
          <Text numberOfLines={1} style={styles.saving}>
            {saving}
          </Text>
        </View>
      </View>
      <View style={styles.dotted} />
      <Touchable
        label={`Apply ${offer.code}`}
        onPress={() => payment.applyNewOffer(offer.code ?? '')}
        style={styles.centred}
      >
        <Text style={styles.link}>Apply</Text>
      </Touchable>
    </View>
  );
}

/** The card of a coupon in the payment sheet. */
export function InstallmentPublicCoupon({ payment, offer }: CardProps) {
  // A card takes 80% of the window, so the next one peeks in from the side: at a width of 400 it
  // measures 320. At 360 or less the badge makes room for the texts.
  const { width } = useWindowDimensions();
  // In an instalment order the card shows the scope instead of the saving. The offer's plan_id
  // goes along on Apply, so the coupon can be tied to its instalment.
  const { isPercent, discount, scope, saving } = couponTexts(payment.cohort, offer);
  return (
    <View style={[styles.ticket, { width: 0.8 * width }]}>
      <View style={[styles.about, styles.fill]}>
        {width > 360 && <Badge isPercent={isPercent} />}
        <View style={styles.fill}>
          <Text numberOfLines={1} style={textStyles.label}>{`~ ${discount}`}</Text>
          <Text style={styles.saving}>{`USE "${offer.code}"`}</Text>
          <Text numberOfLines={1} style={textStyles.caption}>
            {payment.order.mode === 'instalment' ? scope : saving}
          </Text>
        </View>
      </View>
      <View style={styles.perforation} />
      <Touchable
        label={`Apply ${offer.code}`}
        onPress={() => payment.applyNewOffer(offer.code ?? '', offer.plan_id)}
        style={[styles.stub, styles.narrow]}
      >
        <Text style={styles.link}>Apply</Text>
      </Touchable>
    </View>
  );
}

export function CouponSection({ payment }: FieldProps) {
  // The first entry is presented as the best, so the heading relies on the order of
  // oneTimeCoupons. An empty list gives undefined, which leaves out the card and the link to the
  // other coupons.
  const [best] = payment.oneTimeCoupons;
  const { refCode } = payment.cohort;
  return (
    <View style={styles.group}>
      <SectionHeading title="Offers and Discounts" />
      <PrivateCoupon payment={payment} />
      {best && !payment.coupon.offer && (
        <>
          <Text style={styles.subheading}>Best coupon for you</Text>
          <PublicCoupon payment={payment} offer={best} />
          <Touchable
            label="View all coupons"
            onPress={() => navigate('AllCoupons', { refCode })}
            style={[styles.centred, styles.all]}
          >
            <Text style={styles.link}>{'View all coupons '}</Text>
            <Ionicons name="arrow-forward" size={18} color={palette.blue} />
          </Touchable>
        </>
      )}
    </View>
  );
}

/** Covers the screen and its sheet while a code is being checked. */
export const CouponCheckCover = () =>
  useIsFocused() && (
    <Portal>
      <View style={styles.cover}>
        <Loader />
      </View>
    </Portal>
  );

/**
 * Shared by the card and the ticket, which adds its row direction by spreading this object.
 */
const outline = { borderWidth: 1, borderRadius: 12, borderColor: palette.inputBorder };

/**
 * The perforation and the dotted line are empty boxes: two opposite borders of 0.5 meet and look
 * like one line of 1. The field's minWidth of 0 lets it shrink beside the stub. narrow has to
 * follow stub in a style array to override its width. The cover's last two digits, 99, are a hex
 * alpha of 60%, so the screen stays visible beneath it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  group: { gap: 8 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  card: outline,
  ticket: { ...outline, flexDirection: 'row' },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 52,
    paddingLeft: 16,
    borderRadius: 12,
    fontSize: 16,
    color: palette.textBlack,
  },
  tick: { alignSelf: 'center', marginHorizontal: 8 },
  // iOS draws dashed and dotted borders only if all four sides have one.
  perforation: { marginVertical: 8, borderWidth: 0.5, borderStyle: 'dashed', borderColor: palette.inputBorder },
  dotted: { marginHorizontal: 12, borderWidth: 0.5, borderStyle: 'dotted', borderColor: palette.inputBorder },
  stub: { width: '25%', minWidth: 80, alignItems: 'center', justifyContent: 'center' },
  narrow: { width: 64, minWidth: 64 },
  about: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  saving: { ...textStyles.note, color: palette.offerGreen },
  link: { ...textStyles.label, color: palette.blue },
  subheading: { ...textStyles.note, marginTop: 8 },
  all: { flexDirection: 'row', marginBottom: -12 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: '#FFFFFF99' },
});
