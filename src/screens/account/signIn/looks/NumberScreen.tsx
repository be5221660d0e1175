import { palette } from '@/config/palette';
import { navigate } from '@/navigation/rootNavigation';

import { EndedNotice } from '../EndedNotice';
import { SignInLinks } from '../SignInLinks';
import { useAppDump } from '../useAppDump';
import { usePhoneSignIn } from '../usePhoneSignIn';
import { firstCallingCodeOf, NumberBar } from './bars';
import { Head } from './Head';
import type { TwoScreenLook } from './look';
import { LookButton } from './LookButton';
import { Page } from './Page';

/** The first of two screens. */
export function NumberScreen({ look }: { look: TwoScreenLook }) {
  useAppDump();
  const signIn = usePhoneSignIn({
    firstCallingCode: () => firstCallingCodeOf(look),
    onSent: (challenge) => navigate('SignInInputOTP', challenge),
  });
  const { send, fill, ink, isAtFoot } = look.buttons;
  const button = <LookButton label={send} fill={fill} ink={ink} onPress={signIn.send} />;
  return (
    <Page ground={look.ground} isBusy={signIn.isBusy} head={<Head look={look} />} foot={isAtFoot && button}>
      <EndedNotice ink={look.ground.ink} />
      <NumberBar look={look} signIn={signIn} />
      {!isAtFoot && button}
      <SignInLinks ink={look.ground.color === palette.pureWhite ? undefined : look.ground.ink} />
    </Page>
  );
}
