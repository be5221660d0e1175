import { clamp } from '@/lib/clamp';

import { clockText } from '../playerValues';

export const VOLUME_TRACK = 150;
/** The volume handle can travel a little past the end of its track. */
export const VOLUME_TRAVEL = 159;

/** Maps `value` from 0..`from` to 0..`to`. Returns 0 while `from` is unknown. */
export const scale = (value: number, from: number, to: number) => (from > 0 ? clamp(value / from, 0, 1) * to : 0);

/** For example "1:05", or "-1:05" for the remaining time. */
export function timeLabel(position: number, duration: number, showsRemaining: boolean) {
  const seconds = clamp(showsRemaining ? duration - position : position, 0, duration);
  return `${showsRemaining ? '-' : ''}${clockText(seconds)}`;
}
