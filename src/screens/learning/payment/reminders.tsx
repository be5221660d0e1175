import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import type { InstallmentPlan } from '@/api/community/cohortRecords';
import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Sheet } from '@/components/overlays/Sheet';
import { ClockText } from '@/components/text/ClockText';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { useMinute } from '@/lib/clock';

import type { Cohort } from '../cohort/cohortRules';
import { CohortPicture } from '../cohort/parts';
import { announcedPlanOf, bufferText, reminderOf, schemeIdOf, timeLeft } from './instalments';

const AMBER = { color: '#8A5300', ground: '#FFF4DE' };
const RED = { color: '#B82E2A', ground: '#FDECEA' };

type BannerProps = { plan: InstallmentPlan; onPress: () => void; onClose: () => void };

/** Counts down to the next instalment. It can be closed only before the due date. */
export function InstallmentReminderBanner({ plan, onPress, onClose }: BannerProps) {
  const now = useMinute();
  const reminder = reminderOf(plan, now);
  if (!reminder) return null;
  const { message, isLate } = reminder;
  const { color, ground } = isLate ? RED : AMBER;
  const payNow = (
    <Touchable
      label="Pay Now"
      onPress={onPress}
      style={isLate ? [styles.bordered, { borderColor: color }] : styles.link}
    >
      <Text style={[styles.payNow, { color }, !isLate && styles.underlined]}>Pay Now</Text>
    </Touchable>
  );
  return (
    <View style={[styles.banner, { backgroundColor: ground }]}>
      <View style={styles.fill}>
        <Text style={[textStyles.note, { color }]}>{message}</Text>
        <Text style={[styles.payNow, { color }]}>{`Time Left: ${timeLeft(plan, now)}`}</Text>
        {!isLate && payNow}
      </View>
      {isLate ? (
        payNow
      ) : (
        <IconButton
          icon="close"
          label="Close reminder"
          size={20}
          color={color}
          onPress={onClose}
          style={styles.cross}
        />
      )}
    </View>
  );
}

/** Announces once that an instalment's buffer period has begun. */
export function BufferUnlockModal({ cohort, onPay }: { cohort: Cohort; onPay: () => void }) {
  const isFocused = useIsFocused();
  const [dismissedId, setDismissedId] = useState<string>();
  const plan = announcedPlanOf(cohort);
  if (!plan) return null;

  const close = () => {
    setDismissedId(plan._id);
    // After a failure the next visit announces it again.
    communityApi
      .updateBufferNudgeSeen({ buffer_days_nudge_seen: true }, { intallment_id: schemeIdOf(cohort), plan_id: plan._id })
      .catch(() => {});
  };
  const pay = () => {
    close();
    onPay();
  };

  return (
    <Sheet label="Buffer period unlocked" visible={isFocused && dismissedId !== plan._id} onClose={close}>
      <View style={styles.notice}>
        <CohortPicture isRound name="buffer" size={200} color={AMBER.color} />
        <Text role="heading" style={[textStyles.title, styles.centred]}>
          Buffer period unlocked
        </Text>
        <ClockText text={(now) => bufferText(plan, now)} style={[textStyles.body, styles.centred]} />
      </View>
      <View style={styles.action}>
        <Button dark label="Pay due instalment" onPress={pay} />
      </View>
      <IconButton icon="close" label="Close" color={palette.grayLight} onPress={close} style={styles.close} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  banner: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  payNow: { ...textStyles.label, fontSize: 14, lineHeight: 20 },
  underlined: { textDecorationLine: 'underline' },
  link: { alignSelf: 'flex-start', justifyContent: 'center', marginTop: -6, marginBottom: -12 },
  bordered: { justifyContent: 'center', paddingHorizontal: 12, borderWidth: 1, borderRadius: 8 },
  cross: { alignSelf: 'flex-start', margin: -12 },
  notice: { alignItems: 'center', gap: 12, padding: 24, paddingTop: 16 },
  centred: { textAlign: 'center' },
  action: { paddingTop: 16, paddingHorizontal: 16, borderTopWidth: 1, borderColor: palette.seperator },
  close: { position: 'absolute', top: 0, right: 8 },
});
