import { themeColors } from '@/config/theme';

/** The look of any disabled control. */
export const faded = { opacity: 0.4 } as const;

/** The look of a disabled button that has a fill. */
export const disabledFill = { ...faded, backgroundColor: themeColors.inactiveGradient_color } as const;
