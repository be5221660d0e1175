import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { OfferCheckResult } from '@/api/account/coupons';
import type { LockedMessageRecord } from '@/api/account/lockedMessages';
import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { LockPanel } from '@/features/selling/LockPanel';
import { rupees } from '@/features/selling/prices';
import type { Receipt } from '@/state/links/purchases';
import { openUrl } from '@/state/links/salesPage';
import { showSnackbar } from '@/state/snackbar';

import { Card, FeedDescription, Notice } from '../content/cardParts';
import { CreatorRow } from '../content/CreatorRow';
import { unlockPrice } from '../lockedPrice';
import { Coupons } from './Coupons';
import { checkoutOf, expiryNoticeForOwner } from './messageRules';

type Props = { message: LockedMessageRecord; receipt: Receipt };

export function LockedView({ message, receipt }: Props) {
  const { isOwner, messageExpired } = message;
  const [coupon, setCoupon] = useState<OfferCheckResult>();

  if (messageExpired && !isOwner) {
    return (
      <Card>
        <Notice text="This message is expired. You can not purchase a message once it is expired." />
      </Card>
    );
  }

  const label = `UNLOCK FOR ${rupees(unlockPrice(message.lockedMessagePrice, coupon))}`;
  const unlock = () =>
    isOwner
      ? showSnackbar('You are creator of this message. You can view it as admin!')
      : openUrl(checkoutOf(message, coupon?.code), receipt);

  return (
    <Card>
      <CreatorRow item={message} />
      {messageExpired && <Notice text={expiryNoticeForOwner(message)} />}
      {message.visible_message_flag && <FeedDescription text={message.visible_message_text} />}
      <Touchable label="Message is locked" onPress={unlock} style={styles.tile}>
        <LockPanel title="Message is locked" />
      </Touchable>
      {!isOwner && <Coupons message={message} coupon={coupon} onChange={setCoupon} />}
      <Touchable label={label} onPress={unlock} style={styles.button}>
        <Text style={styles.label}>{label}</Text>
      </Touchable>
    </Card>
  );
}

const styles = StyleSheet.create({
  tile: { overflow: 'hidden', borderRadius: 12 },
  button: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: palette.gain,
  },
  label: { ...textStyles.label, ...fontStyles.CircularStdBold, letterSpacing: 0.5 },
});
