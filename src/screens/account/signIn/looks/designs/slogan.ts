import { palette } from '@/config/palette';

import type { Look } from '../look';
import picture from './ridges.webp';

export const slogan: Look = {
  form: 'two',
  ground: { color: '#14213D', picture, ink: palette.pureWhite },
  title: {
    words: { bold: 'Highcairn' },
    size: 44,
    lines: ['Small steps, every day.', 'The summit takes care of itself.'],
  },
  country: 'device',
  number: { placeholder: 'Phone Number', frame: 'white' },
  buttons: { send: 'SEND OTP', fill: '#FCB045', ink: '#14213D' },
  resend: 'always',
  codeScreen: {
    ground: { color: '#101828', ink: palette.pureWhite },
    back: 'square',
    lines: ['Type the verification code', "we've sent you"],
    align: 'center',
    boxes: { fill: '#1D2939', border: '#475467' },
    resend: 'Send Again',
  },
};
