import { lazy } from 'react';

import { chosenSignInLook } from '@/config/signInLook';
import type { ScreenProps } from '@/navigation/params';

import { AllInOneScreen } from './AllInOneScreen';
import { BoxesScreen } from './BoxesScreen';
import { customerLoginScreens } from './customerLoginScreens';
import { NumberScreen } from './NumberScreen';

// The routes load this module only in a build that has a look.
const chosenLook = () => customerLoginScreens[chosenSignInLook()!];

const StandardCodeScreen = lazy(() => import('../SignInInputOTP'));

export function SignInInputNumber() {
  const look = chosenLook();
  return look.form === 'one' ? <AllInOneScreen look={look} /> : <NumberScreen look={look} />;
}

export function SignInInputOTP(props: ScreenProps<'SignInInputOTP'>) {
  const look = chosenLook();
  const sent = props.route.params;
  return look.form === 'two' && sent?.sec ? <BoxesScreen look={look} sent={sent} /> : <StandardCodeScreen {...props} />;
}
