import Ionicons from '@expo/vector-icons/Ionicons';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { formatTime } from '@/lib/format/time';

import { sampleTransactions, type TransactionRow } from './dashboardSampleData';

const Row = ({ text, amount, date }: TransactionRow) => (
  <View style={styles.row}>
    <View aria-hidden style={styles.badge}>
      <Ionicons name="gift" size={20} color={themeColors.primary_color} />
    </View>
    <View style={styles.fill}>
      <Text style={styles.text}>{text}</Text>
      <Text style={textStyles.caption}>
        {formatTime(date, 'MMM DD, hh:mm A')} <Text style={styles.view}>View</Text>
      </Text>
    </View>
    <Text style={[textStyles.label, { color: amount > 0 ? palette.gain : palette.loss }]}>
      {`${amount > 0 ? '+' : '-'} ₹${Math.abs(amount)}`}
    </Text>
  </View>
);

/** Shows made-up rows. The notice doesn't scroll, so that they are never seen without it. */
export const CreatorTransactions = () => (
  <View style={styles.fill}>
    <View style={styles.notice}>
      <Ionicons aria-hidden name="information-circle" size={24} color={palette.textBlack} />
      <View style={styles.fill}>
        <Text style={textStyles.label}>Example</Text>
        <Text style={styles.text}>These are not your transactions.</Text>
      </View>
    </View>
    <ScrollView tabIndex={0} contentContainerStyle={styles.list}>
      <Text style={styles.month}>January 2022</Text>
      {sampleTransactions.map((row) => (
        <Row key={row.date} {...row} />
      ))}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: palette.lightGold,
  },
  list: { padding: 16, gap: 16 },
  month: { ...fontStyles.CircularStdMedium, fontSize: 14, color: palette.gray },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: palette.grayVar3,
  },
  text: { ...textStyles.note, color: palette.black },
  view: { color: palette.transactionLink },
});
