import type { StyleProp, ViewStyle } from 'react-native';

import { createSignal } from '@/lib/signal';

export type ToastIcon = 'success' | 'danger' | 'warning' | 'info' | 'none';

type Toast = { message: string; description: string; icon: ToastIcon; style: StyleProp<ViewStyle>; duration: number };

export const shownToast = createSignal<Toast | undefined>(undefined);

/** Shows a brief message at the top, replacing any current one. A "danger" toast goes when its screen is left. */
export function showToast(
  message: string,
  description = '',
  icon: ToastIcon = 'info',
  style: StyleProp<ViewStyle> = {},
  duration = 2000,
) {
  shownToast.set({ message, description, icon, style, duration });
}

/** For errors where the snackbar would be hidden, for example behind a sheet. */
export const showErrorToast = (message: string) => showToast(message, '', 'danger');
