import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import type { Look } from '../look';

const { primary_color, primaryGradient_color, secondaryGradient_color } = themeColors;

export const gradient: Look = {
  form: 'one',
  ground: {
    color: primaryGradient_color,
    gradient: [primaryGradient_color, secondaryGradient_color],
    hasCard: true,
    ink: palette.textBlack,
  },
  logo: { size: 120, place: 'above' },
  title: { words: 'dumpName', size: 22 },
  country: 'IN',
  number: { placeholder: 'Enter Phone Number', frame: 'outline', hasCheckMark: true },
  code: { placeholder: 'Enter OTP', frame: 'outline' },
  buttons: {
    send: 'Send OTP',
    logIn: 'Login',
    resend: 'Resend OTP ',
    order: 'resendFirst',
    fill: primary_color,
    ink: palette.pureWhite,
  },
  resend: 'countdown',
  secondsWord: 'sec',
};
