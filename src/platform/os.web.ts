import type { Os } from './types';

/** The browser stands in for an Android phone unless a developer sets this key of localStorage to "ios". */
export const os: Os = globalThis.localStorage?.getItem('developer.os') === 'ios' ? 'ios' : 'android';
export const isIoS = os === 'ios';
export const isBrowser = true;
