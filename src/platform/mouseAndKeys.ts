import type { FollowMouseAndKeys } from './types';

/** A phone has neither. */
export const followMouseAndKeys: FollowMouseAndKeys = () => () => {};
