/** Maximum number of testimonial cards. */
export const SHOWN = 10;

/** Index of the active page dot: first for the first card, last for the last, middle for all others. */
export function litDot(position: number, count: number) {
  if (position === 0) return 0;
  return position >= count - 1 ? Math.min(count, 3) - 1 : 1;
}
