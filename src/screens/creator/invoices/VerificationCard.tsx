import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { GstInvoiceDetails } from '@/api/account/invoices';
import type { IconName } from '@/components/icons';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import { statusOf } from './invoiceForm';

const CARDS: Partial<Record<string, { icon: IconName; title: string; color: string; fill: string }>> = {
  process: {
    icon: 'timer-outline',
    title: 'Verification in process',
    color: themeColors.primary_color,
    fill: '#F2ECFF',
  },
  failed: { icon: 'warning-outline', title: 'Verification failed', color: '#DD2C00', fill: '#FCE4EC' },
  completed: { icon: 'checkmark-done', title: 'GST certificate verified', color: '#1B5E20', fill: '#E8F5E9' },
};

const Fact = ({ icon, label, value }: { icon: IconName; label: string; value: string | undefined }) =>
  value ? (
    <View style={styles.row}>
      <Ionicons aria-hidden name={icon} size={18} color={palette.grayLight} />
      <Text style={textStyles.note}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  ) : null;

/** Renders nothing until a certificate has been submitted. */
export function VerificationCard({ details }: { details: GstInvoiceDetails }) {
  const status = statusOf(details);
  const card = CARDS[status ?? ''];
  if (!card) return null;
  return (
    <View accessible style={[styles.card, { backgroundColor: card.fill }]}>
      <View style={styles.row}>
        <Ionicons aria-hidden name={card.icon} size={24} color={card.color} />
        <Text style={[textStyles.label, { color: card.color }]}>{card.title}</Text>
      </View>
      {status === 'failed' && (
        <>
          <Text style={textStyles.note}>Errors were observed while verifying your GST certificate :</Text>
          <Text style={textStyles.note}>Please try again with correct details!</Text>
        </>
      )}
      {status === 'completed' && (
        <>
          <Fact icon="mail-outline" label="Email" value={details.invoice_mailer} />
          <Fact icon="barcode-outline" label="HSN code" value={details.hsncode} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: { ...textStyles.note, flex: 1, textAlign: 'right', color: palette.textBlack },
});
