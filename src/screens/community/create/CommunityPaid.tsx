import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CommunityPlan } from '@/api/community/communities';
import { Button } from '@/components/buttons/Button';
import { GradientButton } from '@/components/buttons/GradientButton';
import { IconButton } from '@/components/buttons/IconButton';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { COMMUNITY_TYPE } from '@/config/community';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { navigate, popTo } from '@/navigation/rootNavigation';

import { useDraft, writeDraft } from './draft';
import { daysText } from './plans';
import { BackRow, Step } from './Step';

const PlanCard = ({ plan, onRemove }: { plan: CommunityPlan; onRemove: () => void }) => (
  <View testID="plan" style={styles.card}>
    <View style={styles.fill}>
      <Text style={textStyles.label}>{`${plan.period} Plan`}</Text>
      <Text style={textStyles.note}>{daysText(plan)}</Text>
    </View>
    <Text style={textStyles.heading}>{`₹ ${plan.price}`}</Text>
    <IconButton
      icon="trash-outline"
      label={`Remove ${plan.period} Plan, ${daysText(plan)}`}
      size={20}
      color={palette.red}
      onPress={onRemove}
    />
  </View>
);

export default function CommunityPaid() {
  const wording = useWording();
  const { communityPlans: plans = [] } = useDraft();
  const [isPaid, setIsPaid] = useState(plans.length > 0);

  function next() {
    writeDraft({ communityType: isPaid ? COMMUNITY_TYPE.PAID : COMMUNITY_TYPE.FREE });
    navigate(isPaid ? 'CommunityStartReady' : 'CommWhoCanJoin');
  }

  return (
    <Step
      top={<BackRow onBack={() => popTo('CommunityDescribeSelf')} />}
      title="Will this community be paid?"
      footer={<GradientButton label="Next" disabled={isPaid && !plans.length} onPress={next} />}
    >
      <View style={styles.panel}>
        <SwitchRow
          label="Make this a paid community"
          note={`${wording('Launching a paid community will require')} ${wording('a user to pay to join this community')}`}
          value={isPaid}
          onChange={setIsPaid}
        />
      </View>
      <View aria-disabled={!isPaid}>
        <View style={styles.head}>
          <Text accessibilityRole="header" style={[textStyles.heading, styles.fill, !isPaid && styles.off]}>
            Subscription Plans
          </Text>
          <Button label="Add a Plan" disabled={!isPaid} onPress={() => navigate('CommunitySubscription')} quiet />
        </View>
        <Text style={[textStyles.note, !isPaid && styles.off]}>
          Users will be able to join your community by paying to any of your listed plans
        </Text>
      </View>
      {plans.map((plan) => (
        <PlanCard
          key={`${plan.period} ${plan.days}`}
          plan={plan}
          onRemove={() => writeDraft({ communityPlans: plans.filter((other) => other !== plan) })}
        />
      ))}
    </Step>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  panel: { padding: 16, borderRadius: 12, backgroundColor: palette.itemSep },
  head: { flexDirection: 'row', alignItems: 'center', marginRight: -16 },
  off: { opacity: 0.4 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 12,
    paddingLeft: 16,
    paddingRight: 4,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.inputBorder,
  },
});
