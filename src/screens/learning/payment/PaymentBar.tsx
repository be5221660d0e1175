import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { SectionHeading } from '@/features/selling/Section';

import type { Cohort } from '../cohort/cohortRules';
import { canPay, ONE_TIME, type Quote, signOf, statusStripOf } from './paymentRules';
import type { Payment } from './usePayment';

/** The amount due with the checkout button, or the cohort's status if it can't be bought. */
export function PaymentBar({ payment, isInSheet = false }: { payment: Payment; isInSheet?: boolean }) {
  const { cohort } = payment;
  if (!canPay(cohort, isInSheet ? payment.order : ONE_TIME, isInSheet)) {
    const strip = statusStripOf(cohort);
    return strip ? (
      <View style={[styles.bar, styles.centred, { backgroundColor: strip.color }]}>
        <Text style={styles.label}>{strip.label}</Text>
      </View>
    ) : null;
  }

  const { barAmount, struckAmount, coupon } = isInSheet ? payment.quote : payment.pageQuote;
  const label = isInSheet ? 'PAY NOW' : 'BUY NOW';
  return (
    <View style={styles.bar}>
      <View style={styles.panel}>
        <View style={styles.amounts}>
          <Text style={styles.amount}>{barAmount}</Text>
          {struckAmount && <Text style={[styles.faint, styles.struck]}>{struckAmount}</Text>}
        </View>
        {coupon && <Text numberOfLines={1} style={styles.faint}>{`"${payment.coupon.inputCode}" coupon applied`}</Text>}
      </View>
      <Touchable
        label={label}
        onPress={isInSheet ? payment.pay : payment.purchaseCohort}
        style={[styles.button, styles.centred]}
      >
        <Text style={styles.label}>{label}</Text>
      </Touchable>
    </View>
  );
}

export function PaymentInfo({ cohort, quote }: { cohort: Cohort; quote: Quote }) {
  const { price, coupon, discountedPrice, gst, total } = quote;
  const written = (amount: number) => `${signOf(cohort)} ${amount.toFixed(2)}`;
  return (
    <View style={styles.summary}>
      <SectionHeading title="Payment Summary" />
      <SummaryRow label="Price" amount={written(price)} />
      {coupon && (
        <SummaryRow
          label="Coupon Discount"
          amount={`- ${written(price - discountedPrice)}`}
          color={palette.offerGreen}
        />
      )}
      {gst !== undefined && <SummaryRow label="GST" amount={`+ ${written(gst)}`} />}
      <View style={[styles.row, styles.total]}>
        <Text style={textStyles.label}>Total amount</Text>
        <Text style={textStyles.label}>{written(total)}</Text>
      </View>
    </View>
  );
}

const SummaryRow = ({
  label,
  amount,
  color = palette.textBlack,
}: {
  label: string;
  amount: string;
  color?: string;
}) => (
  <View style={styles.row}>
    <Text style={textStyles.note}>{label}</Text>
    <Text style={[textStyles.note, { color }]}>{amount}</Text>
  </View>
);

const styles = StyleSheet.create({
  bar: { minHeight: 60, flexDirection: 'row' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  panel: { width: '70%', justifyContent: 'center', paddingHorizontal: 16, backgroundColor: palette.blackVar },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  amount: { ...fontStyles.CircularStdBold, fontSize: 20, lineHeight: 26, color: palette.pureWhite },
  faint: { ...textStyles.caption, color: palette.grayLighter },
  struck: { fontSize: 14, textDecorationLine: 'line-through' },
  button: { width: '30%', backgroundColor: themeColors.primary_color },
  label: { ...fontStyles.CircularStdBold, fontSize: 16, textAlign: 'center', color: palette.pureWhite },
  summary: { gap: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  total: { marginTop: 4, paddingTop: 12, borderTopWidth: 1, borderColor: palette.seperator },
});
