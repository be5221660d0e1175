/*
 * Shows what a course costs, in the page's fee section and in the footer's buy bar. Both work out
 * the amounts with feeOf from the same course and coupon, so they agree. A coupon entered in the
 * section is checked with the server and handed up to the parent, which passes it back to both.
 */
import { StyleSheet, View } from 'react-native';

import { accountApi, resultOf } from '@/api';
import type { OfferCheckResult } from '@/api/account/coupons';
import type { CourseRecord } from '@/api/account/courses';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { BuyBar } from '@/features/selling/BuyBar';
import { CouponCodeBlock } from '@/features/selling/CouponCodeBlock';
import { noVerdict } from '@/features/selling/CouponDialog';
import { Section } from '@/features/selling/Section';

import { couponLabel, type Fee, feeOf, judgeCoupon, validityText } from './coursePrices';
import { idOf, isOnSale } from './courseRules';

/**
 * coupon is undefined until one is applied, and the fee is then worked out without it.
 */
type Props = { course: CourseRecord; coupon: OfferCheckResult | undefined };

/**
 * The former price and the tax note are left out when the fee has none. On a dark ground the text
 * turns white.
 */
const Amounts = ({ fee, isOnDark = false }: { fee: Fee; isOnDark?: boolean }) => (
  <View style={styles.amounts}>
    {fee.former && <Text style={[styles.former, isOnDark && styles.white]}>{fee.former}</Text>}
    <Text style={[textStyles.title, isOnDark && styles.white]}>{fee.payable}</Text>
    {fee.gstNote && <Text style={isOnDark ? styles.noteBelow : textStyles.note}>{fee.gstNote}</Text>}
  </View>
);

/**
 * Keeps no coupon state itself; onCoupon without a value clears the coupon. The entry field is
 * hidden from the owner and while the course isn't on sale.
 */
export function FeeBlock({ course, coupon, onCoupon }: Props & { onCoupon: (coupon?: OfferCheckResult) => void }) {
  // A missing validity becomes 0, which hides the line about it.
  const { currency, expire_in_days: days = 0 } = course;

  // Turns a code into a verdict. Status 200 has its data judged; for other results noVerdict goes
  // first, and if it returns nothing the code is judged as one without data.
  async function check(offer: string) {
    const result = await resultOf(accountApi.verifyCourseoffer, { channelID: idOf(course), offer });
    if (result.status === 200) return judgeCoupon(result.data.data, currency);
    return noVerdict(result) ?? judgeCoupon(undefined, currency);
  }

  return (
    <Section icon="wallet" title="Fee">
      <View style={styles.box}>
        <Amounts fee={feeOf(course, coupon)} />
        {days > 0 && <Text style={textStyles.note}>{`course valid for ${validityText(days)}`}</Text>}
      </View>
      {!course.isOwner && isOnSale(course) && (
        <CouponCodeBlock
          coupon={coupon}
          onChange={onCoupon}
          check={check}
          textOf={(applied) => couponLabel(applied, currency)}
        />
      )}
    </Section>
  );
}

/**
 * Uses feeOf just as the section does, so an applied coupon changes the footer in the same render.
 */
export const PurchaseFooter = ({ course, coupon, onPress }: Props & { onPress?: () => void }) => (
  <BuyBar isDark onPress={onPress}>
    <Amounts fee={feeOf(course, coupon)} isOnDark />
  </BuyBar>
);

/**
 * noteBelow takes the full width of a wrapping row, which pushes the tax note onto a line of its
 * own in the footer; in the section it may stay beside the price.
 */
const styles = StyleSheet.create({
  box: { gap: 4, padding: 16, borderWidth: 1, borderRadius: 12, borderColor: palette.offerGreen },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  former: { ...textStyles.note, textDecorationLine: 'line-through' },
  white: { color: palette.pureWhite },
  noteBelow: { ...textStyles.caption, width: '100%', color: palette.pureWhite },
});
