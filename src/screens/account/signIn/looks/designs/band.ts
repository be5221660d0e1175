import { palette } from '@/config/palette';

import type { Look } from '../look';

const glyph = { size: 25, color: palette.black };

export const band: Look = {
  form: 'one',
  ground: { color: '#FFD23F', gradient: ['#FFE88A', '#FFC21A'], band: palette.blackVar, ink: palette.black },
  logo: { size: 70, place: 'above', radius: 12 },
  title: { words: 'buildName', size: 24, color: palette.pureWhite },
  country: 'IN',
  number: {
    placeholder: 'Enter Phone Number',
    frame: 'white',
    glyph: { ...glyph, family: 'Ionicons', name: 'person-outline' },
    hasDivider: true,
  },
  code: {
    placeholder: 'Enter OTP',
    frame: 'white',
    glyph: { ...glyph, family: 'MaterialCommunityIcons', name: 'lock-outline' },
  },
  buttons: {
    send: 'SEND OTP',
    logIn: 'LOGIN',
    resend: 'RESEND',
    order: 'logInFirst',
    fill: palette.blackVar,
    ink: palette.pureWhite,
  },
  resend: 'countdown',
  secondsWord: 'seconds',
};
