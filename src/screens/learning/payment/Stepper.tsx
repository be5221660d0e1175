/*
 * Draws the instalments of a cohort as a vertical line of steps with marker, status and price.
 * stepOf turns each plan into a state and a text, and the state picks the colours and the marker.
 * The time comes from payment.now, so the steps are judged at the same moment. Only the collapsed
 * view is state of this component; the chosen overdue instalments live in the order, and a press
 * reaches them through toggleOverdue.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { InstallmentPlan } from '@/api/community/cohortRecords';
import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { getOrdinal } from '@/lib/format/words';

import { collapsedSteps, nextPlanOf, overdueOf, plansOf, stepOf, type StepState } from './instalments';
import { afterCoupon, money } from './paymentRules';
import type { Payment } from './usePayment';

/**
 * Colours of the status text. Marker takes just the paid, buffer and overdue ones from here.
 */
const COLORS: Record<StepState, string> = {
  paid: '#418645',
  current: '#7A7A7A',
  buffer: '#BC7100',
  upcoming: '#7A7A7A',
  overdue: '#B82E2A',
};

function Marker({ state }: { state: StepState }) {
  if (state === 'paid') return <Ionicons aria-hidden name="checkmark-circle" size={24} color={COLORS.paid} />;
  // Paid has returned above, so the lookup in COLORS serves buffer and overdue. The suffix 29
  // below is a hex alpha, 41 of 255 or about 16%.
  const color = state === 'current' ? palette.blue : state === 'upcoming' ? palette.grayLighter : COLORS[state];
  return (
    <View style={[styles.ring, state !== 'upcoming' && { backgroundColor: `${color}29` }]}>
      <View style={[styles.dot, { backgroundColor: color }]} />
    </View>
  );
}

/**
 * isLast refers to the steps on view, not to the whole plan: in a collapsed list the third step
 * ends the line.
 */
type StepProps = { payment: Payment; plan: InstallmentPlan; isLast: boolean; isFaded: boolean };

function Step({ payment: { cohort, order, now, toggleOverdue }, plan, isLast, isFaded }: StepProps) {
  const plans = plansOf(cohort);
  const { state, line } = stepOf(plans, plan, now);
  const { _id, price = 0 } = plan;
  const { coupon, selectedOverdue } = order;
  // Counted in the full list, so a collapsed view that starts at the second plan still says 2nd.
  // indexOf compares references: a copy of the plan would give -1 and count as 0.
  const title = `${getOrdinal(plans.indexOf(plan) + 1)} Instalment`;
  // A coupon without a plan_id lowers every step's price, one with a plan_id just that step's.
  const isReduced = !!coupon && (!coupon.plan_id || coupon.plan_id === _id);
  // A single overdue instalment leaves nothing to choose, so it takes at least two to get
  // checkboxes.
  const hasBox = state === 'overdue' && overdueOf(plans, now).length > 1;
  // Compared by reference too, so selectedOverdue has to hold the plan objects of this cohort.
  const isChosen = selectedOverdue.includes(plan);

  const content = (
    <>
      <View style={styles.rail}>
        {hasBox ? (
          <Ionicons name={isChosen ? 'checkbox' : 'square-outline'} size={24} color={COLORS.overdue} />
        ) : (
          <Marker state={state} />
        )}
        {!isLast && <View style={styles.line} />}
      </View>
      <View style={[styles.texts, !isLast && styles.spaced]}>
        <Text style={textStyles.label}>{title}</Text>
        <Text style={[textStyles.note, { color: COLORS[state] }]}>{line}</Text>
      </View>
      <View style={styles.prices}>
        {isReduced && <Text style={textStyles.label}>{money(cohort, afterCoupon(cohort, price, coupon))}</Text>}
        <Text style={isReduced ? styles.struck : textStyles.label}>{money(cohort, price)}</Text>
      </View>
    </>
  );
  const style = [styles.step, isFaded && styles.faded];
  if (!hasBox) return <View style={style}>{content}</View>;
  return (
    <Touchable
      role="checkbox"
      label={title}
      accessibilityHint={`${money(cohort, price)}. ${line}`}
      aria-checked={isChosen}
      onPress={() => toggleOverdue(_id)}
      style={style}
    >
      {content}
    </Touchable>
  );
}

/** The instalments as steps. Several overdue ones get checkboxes to choose which to pay. */
export function Stepper({ payment }: { payment: Payment }) {
  const plans = plansOf(payment.cohort);
  // Read on the first render only; plans that arrive later don't collapse the list. Six or more
  // start collapsed, while four or five start open but still get the toggle.
  const [isCollapsed, setIsCollapsed] = useState(plans.length > 5);
  const shown = isCollapsed ? collapsedSteps(plans) : plans;
  const toggle = `View ${isCollapsed ? 'all' : 'less'} instalments`;
  return (
    <View>
      {shown.map((plan) => (
        <Step
          key={plan._id}
          payment={payment}
          plan={plan}
          isLast={plan === shown.at(-1)}
          isFaded={isCollapsed && plan !== nextPlanOf(payment.cohort)}
        />
      ))}
      {plans.length > 3 && (
        <Touchable label={toggle} onPress={() => setIsCollapsed(!isCollapsed)} style={styles.toggle}>
          <Text style={styles.link}>{toggle}</Text>
          <Ionicons name={isCollapsed ? 'chevron-down' : 'chevron-up'} size={18} color={palette.blue} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * The gap between steps is padding inside the texts, not a margin. It makes the row taller, and
 * the rail's line stretches with it down to the next marker.
 */
const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 12 },
  faded: { opacity: 0.5 },
  rail: { width: 24, alignItems: 'center' },
  line: { flex: 1, width: 1, marginVertical: 2, backgroundColor: palette.inputBorder },
  ring: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  dot: { width: 12, height: 12, borderRadius: 6 },
  texts: { flex: 1 },
  spaced: { paddingBottom: 20 },
  prices: { alignItems: 'flex-end' },
  struck: { ...textStyles.note, textDecorationLine: 'line-through' },
  toggle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, marginBottom: -12 },
  link: { ...textStyles.label, color: palette.blue },
});
