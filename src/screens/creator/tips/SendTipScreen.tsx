import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { useEdit } from '@/components/forms/edits';
import { FormField } from '@/components/forms/FormField';
import { FormScroll } from '@/components/forms/FormScroll';
import { SwitchRow } from '@/components/forms/SwitchRow';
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
import { showSnackbar } from '@/state/snackbar';

import { Illustration } from './Illustration';
import { amountOf } from './tips';
import { useSendTip } from './useSendTip';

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
  const [amountText, setAmountText] = useState('');
  const [message, setMessage] = useState('');
  const [isAnonymous, setIsAnonymous] = useState(false);
  const messageField = useRef<TextInput>(null);
  const { send, isBusy, isPaying, sentAmount } = useSendTip();
  const amount = amountOf(amountText);
  // The fields are unmounted during the payment, which can fail.
  useEdit(sentAmount ? '' : amountText + message);

  function submit() {
    Keyboard.dismiss();
    if (!receiver?.u_id) return showSnackbar('Please try later!');
    if (!amount) return showSnackbar(' Minimum gift amount is ₹1');
    send({ amount, sendingTipTo: receiver.u_id, tip_message: message, is_tip_anonymous: isAnonymous });
  }

  const form = (
    <FormScroll>
      <Receiver {...receiver} />
      <DisabledWhile when={isBusy} style={styles.fields}>
        <FormField
          label="Gift amount"
          placeholder="Enter Gift amount (₹)"
          keyboardType="numeric"
          returnKeyType="next"
          submitBehavior="submit"
          editable={!isBusy}
          value={amountText}
          onChangeText={setAmountText}
          onSubmitEditing={() => messageField.current?.focus()}
        />
        <FormField
          innerRef={messageField}
          label="Personal message"
          placeholder="Add a personal message"
          multiline
          editable={!isBusy}
          value={message}
          onChangeText={setMessage}
          style={styles.message}
        />
        <SwitchRow label="Make gift anonymous" value={isAnonymous} onChange={setIsAnonymous} />
      </DisabledWhile>
      <Button label="SEND GIFT" icon="send" disabled={!amount} busy={isBusy} onPress={submit} />
    </FormScroll>
  );

  return (
    <View style={styles.page}>
      <ScreenHeader title="Send Gift" />
      {sentAmount ? <TipSentUI amount={sentAmount} /> : isPaying ? <Loader /> : form}
    </View>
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
  fields: { gap: 16 },
  message: { minHeight: 116 },
  sent: { flex: 1, justifyContent: 'center', gap: 24, padding: 24, backgroundColor: themeColors.primary_color },
  sentText: { ...textStyles.heading, textAlign: 'center', color: palette.pureWhite },
  sentAmount: { ...textStyles.title, fontSize: 44, lineHeight: 52, textAlign: 'center', color: palette.pureWhite },
});
