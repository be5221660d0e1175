import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import type { Look } from '../look';

const accent = themeColors.primary_color;
const ground = { color: palette.pureWhite, ink: accent };

export const logo: Look = {
  form: 'two',
  ground,
  logo: { size: 100, place: 'corner' },
  title: { words: { bold: 'Your Phone Number' }, size: 26 },
  country: 'IN',
  number: { placeholder: 'Enter Phone Number', frame: 'box' },
  buttons: { send: 'Next', isAtFoot: true, fill: accent, ink: palette.pureWhite },
  resend: 'always',
  codeScreen: {
    ground,
    logo: { size: 80, place: 'corner' },
    back: 'arrow',
    notice:
      "Code is sent. If you still didn't get the code, please make sure you've filled your phone number correctly.",
    lines: ['Fill the Code'],
    align: 'left',
    boxes: { fill: palette.itemSep, border: palette.inputBorder },
    clear: 'Clear OTP',
    resendQuestion: "Didn't get the code?",
    resend: 'Resend',
    verify: 'Verify',
  },
};
