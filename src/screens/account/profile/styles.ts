import { palette } from '@/config/palette';

export const card = {
  borderRadius: 12,
  backgroundColor: palette.pureWhite,
  boxShadow: '0 2px 12px rgba(26, 19, 38, 0.1)',
} as const;
