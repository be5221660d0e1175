import { Platform } from 'react-native';

import type { Os } from './types';

export const os: Os = Platform.OS === 'ios' ? 'ios' : 'android';
export const isIoS = os === 'ios';
export const isBrowser = false;

/** Before Android 9, only `elevation` gives a view a shadow (react-native 0.88.2). */
export const hasBoxShadows = isIoS || Number(Platform.Version) >= 28;
