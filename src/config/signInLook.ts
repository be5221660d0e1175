import { isIoS } from '@/platform/os';
import { triedSignInLook } from '@/platform/triedSignInLook';

import { getFinalConfig } from './build';

export const signInLooks = ['lockup', 'slogan', 'logo', 'brandTitle', 'backdrop', 'gradient', 'band'] as const;

export type SignInLookName = (typeof signInLooks)[number];

/** The brand's own sign-in look. Undefined on Android and for a missing or unknown name: the standard screens. */
export function chosenSignInLook() {
  const wanted = triedSignInLook || getFinalConfig('signInLook');
  return isIoS ? signInLooks.find((name) => name === wanted) : undefined;
}
