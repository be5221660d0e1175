import type { Os } from './types';

/** The browser acts as an Android phone unless a developer sets this localStorage key to "ios". */
export const os: Os = globalThis.localStorage?.getItem('developer.os') === 'ios' ? 'ios' : 'android';
export const isIoS = os === 'ios';
export const isBrowser = true;
export const hasBoxShadows = true;
