import { palette } from '@/config/palette';

import type { Look } from '../look';
import picture from './ferns.webp';

const glyph = { family: 'MaterialCommunityIcons', size: 20, color: palette.pureWhite } as const;

export const brandTitle: Look = {
  form: 'one',
  ground: { color: '#0B2E26', picture, ink: palette.pureWhite },
  logo: { size: 100, place: 'above' },
  title: { words: { bold: 'Ferndrel' }, size: 32 },
  country: 'IN',
  number: { placeholder: 'Enter Phone Number', frame: 'outline', glyph: { ...glyph, name: 'phone' } },
  code: { placeholder: 'Enter OTP', frame: 'outline', glyph: { ...glyph, name: 'lock' } },
  buttons: { send: 'SEND OTP', logIn: 'LOGIN', resend: 'RESEND', order: 'sideBySide', fill: '#C9EFB8', ink: '#0B2E26' },
  resend: 'always',
};
