import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { useWording } from '@/components/text/wording';

import { EndedNotice } from '../EndedNotice';
import { SignInLinks } from '../SignInLinks';
import { useAppDump } from '../useAppDump';
import { type PhoneSignIn, usePhoneSignIn } from '../usePhoneSignIn';
import { CodeBar, firstCallingCodeOf, NumberBar } from './bars';
import { Head } from './Head';
import type { OneScreenLook } from './look';
import { LookButton } from './LookButton';
import { Page } from './Page';

function Buttons({ look, signIn }: { look: OneScreenLook; signIn: PhoneSignIn }) {
  const { buttons, ground } = look;
  const { fill, ink, order } = buttons;
  const { isSentToNumber, secondsLeft } = signIn;
  const wording = useWording();
  const share = order === 'sideBySide' && styles.half;

  // Editing the number brings the send button back, so a mistyped number is no dead end.
  const label = isSentToNumber ? buttons.logIn : buttons.send;
  const onPress = isSentToNumber ? signIn.verify : signIn.send;
  const main = buttons.isArrow ? (
    <IconButton
      icon="arrow-forward"
      label={label}
      size={30}
      color={ink}
      onPress={onPress}
      style={[styles.arrow, { backgroundColor: fill }]}
    />
  ) : (
    <LookButton label={label} fill={fill} ink={ink} onPress={onPress} style={share} />
  );

  const isWaiting = look.resend === 'countdown' && secondsLeft > 0;
  const resend = isSentToNumber && (
    <LookButton
      label={isWaiting ? `${wording(buttons.resend).trim()} in ${secondsLeft} ${look.secondsWord}` : buttons.resend}
      ink={ground.ink}
      hasBorder={order !== 'resendFirst'}
      disabled={isWaiting}
      onPress={signIn.resend}
      style={share}
    />
  );

  return (
    <View style={[styles.buttons, order === 'sideBySide' && styles.row]}>
      {order !== 'logInFirst' && resend}
      {main}
      {order === 'logInFirst' && resend}
    </View>
  );
}

/** The number and the code on one screen. */
export function AllInOneScreen({ look }: { look: OneScreenLook }) {
  useAppDump();
  const signIn = usePhoneSignIn({ firstCallingCode: () => firstCallingCodeOf(look) });
  return (
    <Page ground={look.ground} isBusy={signIn.isBusy} head={<Head look={look} />}>
      <EndedNotice ink={look.ground.ink} />
      <NumberBar look={look} signIn={signIn} />
      {(signIn.challenge || look.code.isAlwaysShown) && <CodeBar look={look} signIn={signIn} />}
      <Buttons look={look} signIn={signIn} />
      <SignInLinks ink={look.ground.ink} />
    </Page>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 12, marginVertical: 8 },
  row: { flexDirection: 'row' },
  half: { flex: 1 },
  arrow: { width: 64, height: 64, alignSelf: 'center', borderRadius: 32 },
});
