import type { FollowMouseAndKeys } from './types';

/** No-op: phones have no mouse or keyboard. */
export const followMouseAndKeys: FollowMouseAndKeys = () => () => {};
