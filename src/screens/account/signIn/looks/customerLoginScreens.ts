import type { SignInLookName } from '@/config/signInLook';

import { backdrop } from './designs/backdrop';
import { band } from './designs/band';
import { brandTitle } from './designs/brandTitle';
import { gradient } from './designs/gradient';
import { lockup } from './designs/lockup';
import { logo } from './designs/logo';
import { slogan } from './designs/slogan';
import type { Look } from './look';

/** The looks by the name that a brand sets in `signInLook`. */
export const customerLoginScreens: Record<SignInLookName, Look> = {
  lockup,
  slogan,
  logo,
  brandTitle,
  backdrop,
  gradient,
  band,
};
