import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { InstallmentPlan } from '@/api/community/cohortRecords';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { SectionHeading } from '@/features/selling/Section';
import { useClock } from '@/lib/clock';

import type { Cohort } from '../cohort/cohortRules';
import { dateText, nextPlanOf, plansOf, schemeOf, statusOf } from './instalments';
import { money } from './paymentRules';

const LABELS = {
  lessons: { count: 'No. of Instalments', unit: ' Days', list: 'Instalments' },
  curriculum: { count: 'No. of Instalment', unit: '', list: 'Instalment' },
};

const DOTS = { Paid: palette.offerGreen, Upcoming: palette.gold, Buffer: palette.danger, Overdue: palette.danger };

type Entry = [label: string, value: string, dot?: string];

const Card = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.card}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

/** One entry on the left and, optionally, one on the right. */
const Row = ({ entries }: { entries: Entry[] }) => (
  <View style={styles.row}>
    {entries.map(([label, value, dot], index) => (
      <View key={label} style={index > 0 && styles.right}>
        <View style={styles.value}>
          {dot && <View style={[styles.dot, { backgroundColor: dot }]} />}
          <Text style={textStyles.body}>{value}</Text>
        </View>
        <Text style={textStyles.caption}>{label}</Text>
      </View>
    ))}
  </View>
);

function PlanCard({ cohort, plan }: { cohort: Cohort; plan: InstallmentPlan }) {
  const { title, price, is_paid, paid_on, due_on_without_buffer, number_of_days: days = 0 } = plan;
  const status = useClock((now) => statusOf(plan, now));
  const date: Entry = is_paid
    ? ['Paid Date', dateText(paid_on, true)]
    : ['Due Date', dateText(due_on_without_buffer, true)];
  return (
    <Card title={title}>
      <Row entries={[['Instalment Amount', money(cohort, price)], date]} />
      <Row
        entries={[
          ['Validity', `${days} ${days > 1 ? 'Days' : 'Day'}`],
          ['Status', status, DOTS[status]],
        ]}
      />
    </Card>
  );
}

/** The read-only details of a bought instalment plan. */
export function InstallmentInfo({ cohort, place }: { cohort: Cohort; place: keyof typeof LABELS }) {
  const labels = LABELS[place];
  const plans = plansOf(cohort);
  const { price, number_of_installments: count = '', period_in_days: days = '' } = schemeOf(cohort) ?? {};
  return (
    <View style={styles.list}>
      <Card title="Payment Details">
        <Row
          entries={[
            ['Plan type', 'Instalment Plans'],
            ['Plan Amount', money(cohort, price)],
          ]}
        />
        {plans.length > 0 && (
          <>
            <Row
              entries={[
                ['Next Instalment', dateText(nextPlanOf(cohort)?.due_on, true)],
                [labels.count, `${count}`],
              ]}
            />
            <Row entries={[['Duration', `${days}${labels.unit}`]]} />
          </>
        )}
      </Card>
      {plans.length > 0 && <SectionHeading title={`${labels.list} (${plans.length})`} />}
      {plans.map((plan) => (
        <PlanCard key={plan._id} cohort={cohort} plan={plan} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12, padding: 16 },
  card: {
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.seperator,
    backgroundColor: palette.pureWhite,
  },
  title: { ...textStyles.label, paddingBottom: 12, borderBottomWidth: 1, borderColor: palette.seperator },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  right: { alignItems: 'flex-end' },
  value: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
