import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import type { Look } from '../look';

const glyph = { family: 'MaterialCommunityIcons', size: 22, color: palette.hint } as const;

export const lockup: Look = {
  form: 'one',
  ground: { color: palette.pureWhite, ink: palette.textBlack },
  logo: { size: 70, place: 'beside' },
  title: { words: { light: 'Quorvel ', bold: 'Tamsk' }, size: 26, lines: ['Login with an existing account below'] },
  country: 'device',
  number: { placeholder: 'Phone Number', frame: 'underline', glyph: { ...glyph, name: 'cellphone' } },
  code: {
    placeholder: 'One Time Password',
    frame: 'underline',
    glyph: { ...glyph, name: 'form-textbox-password' },
    isAlwaysShown: true,
  },
  buttons: {
    send: 'Send OTP',
    logIn: 'Login',
    resend: 'RESEND',
    order: 'resendFirst',
    isArrow: true,
    fill: themeColors.primary_color,
    ink: palette.pureWhite,
  },
  resend: 'countdown',
  secondsWord: 'seconds',
};
