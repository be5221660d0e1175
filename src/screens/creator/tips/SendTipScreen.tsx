import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { useForm } from '@/components/forms/useForm';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { Loader } from '@/components/query/Loader';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { PersonRowPicture } from '@/features/people/PersonRow';
import { VerifiedBadge } from '@/features/people/VerifiedBadge';
import { rupees } from '@/features/selling/prices';
import type { CreatorRoutes, TipReceiver } from '@/navigation/params/creator';
import { goBack } from '@/navigation/rootNavigation';

import { Illustration } from './Illustration';
import { orderOf, payTip } from './payTip';
import { amountOf, tipOf, tipProblem } from './tips';

const TITLE = 'Send Gift';

const Receiver = ({ f_n, l_n, u_n, p_pic, verified }: TipReceiver) => (
  <View style={styles.receiver}>
    <Text style={textStyles.note}>To</Text>
    <View aria-hidden>
      <PersonRowPicture name={f_n?.toUpperCase()} picture={p_pic} />
    </View>
    <View style={styles.fill}>
      <View style={styles.nameLine}>
        <Text numberOfLines={1} style={styles.name}>
          {f_n ? `${f_n} ${l_n ?? ''}`.trim() : ''}
        </Text>
        {verified && <VerifiedBadge size={16} color={themeColors.primary_color} />}
      </View>
      {u_n ? <Text style={textStyles.note}>{u_n}</Text> : null}
    </View>
  </View>
);

const TipSentUI = ({ amount }: { amount: number }) => (
  <View style={styles.sent}>
    <Illustration icon="gift" />
    <Announced style={styles.sentText}>Gift sent successfully</Announced>
    <Text style={styles.sentAmount}>{rupees(amount)}</Text>
    <Button white label="CONTINUE" onPress={goBack} />
  </View>
);

export default function SendTipScreen() {
  const receiver = useRoute<RouteProp<CreatorRoutes, 'SendTipScreen'>>().params?.userData;
  const navigation = useNavigation();
  const [isPaying, setIsPaying] = useState(false);
  const [sentAmount, setSentAmount] = useState<number>();
  const form = useForm({
    subject: 'Gift',
    id: undefined,
    about: receiver?.u_id,
    load: () => ({ amount: '', message: '', isAnonymous: false }),
    check: (values) => tipProblem(values, receiver),
    async send(values) {
      const tip = tipOf(values, receiver);
      const order = await orderOf(tip);
      const isHere = navigation.isFocused();
      setIsPaying(isHere);
      await payTip(tip, order, isHere).catch((reason: unknown) => {
        setIsPaying(false);
        throw reason;
      });
    },
    done: (_reply, { amount }) => ({
      ifLeft: 'Gift sent successfully',
      next: () => setSentAmount(amountOf(amount)),
    }),
  });

  if (isPaying || sentAmount) {
    return (
      <View style={styles.page}>
        <ScreenHeader title={TITLE} />
        {sentAmount ? <TipSentUI amount={sentAmount} /> : <Loader />}
      </View>
    );
  }
  return (
    <FormScreen
      title={TITLE}
      form={form}
      footer={
        <Button
          label="SEND GIFT"
          icon="send"
          disabled={!amountOf(form.values.amount)}
          busy={form.isBusy}
          onPress={form.save}
        />
      }
    >
      <Receiver {...receiver} />
      <FormField
        label="Gift amount"
        placeholder="Enter Gift amount (₹)"
        keyboardType="numeric"
        {...form.bind('amount', 'message')}
      />
      <FormField
        label="Personal message"
        placeholder="Add a personal message"
        multiline
        {...form.bind('message')}
        style={styles.message}
      />
      <SwitchRow label="Make gift anonymous" {...form.pick('isAnonymous')} />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.pureWhite },
  fill: { flex: 1 },
  receiver: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 12,
    backgroundColor: palette.itemSep,
  },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { ...textStyles.label, flexShrink: 1 },
  message: { minHeight: 116 },
  sent: { flex: 1, justifyContent: 'center', gap: 24, padding: 24, backgroundColor: themeColors.primary_color },
  sentText: { ...textStyles.heading, textAlign: 'center', color: palette.pureWhite },
  sentAmount: { ...textStyles.title, fontSize: 44, lineHeight: 52, textAlign: 'center', color: palette.pureWhite },
});
