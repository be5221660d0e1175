import type { StyleProp, ViewStyle } from 'react-native';

import { createSignal } from '@/lib/signal';

export type ToastIcon = 'success' | 'danger' | 'warning' | 'info' | 'none';

type Toast = { message: string; description: string; icon: ToastIcon; style: StyleProp<ViewStyle>; duration: number };

export const shownToast = createSignal<Toast | undefined>(undefined);

/** Tells something at the top of the screen for a moment. A newer message takes the place of an older one. */
export function showToast(
  message: string,
  description = '',
  icon: ToastIcon = 'info',
  style: StyleProp<ViewStyle> = {},
  duration = 2000,
) {
  shownToast.set({ message, description, icon, style, duration });
}
