import { palette } from '@/config/palette';

import type { Look } from '../look';
import picture from './orbits.webp';

const glyph = { family: 'Ionicons', size: 20, color: palette.pureWhite } as const;

export const backdrop: Look = {
  form: 'one',
  ground: { color: '#1D1247', picture, ink: palette.pureWhite },
  logo: { size: 70, place: 'above' },
  title: { words: 'buildName', size: 24 },
  country: 'IN',
  number: { placeholder: 'Enter Phone Number', frame: 'underline', glyph: { ...glyph, name: 'person-sharp' } },
  code: { placeholder: 'Enter OTP', frame: 'underline', glyph: { ...glyph, name: 'key-sharp' } },
  buttons: {
    send: 'SEND OTP',
    logIn: 'LOGIN',
    resend: 'RESEND',
    order: 'logInFirst',
    fill: palette.pureWhite,
    ink: '#1D1247',
  },
  resend: 'countdown',
  secondsWord: 'Seconds',
};
