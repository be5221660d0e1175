import { twoDigits } from '@/lib/format/words';

/** A point of a chart. Lines and areas show `high`. */
export type Candle = { label: string; open: number; high: number; low: number; close: number };

const OPENING_MINUTE = 9 * 60 + 15;

/** Invented prices of one trading day, five minutes apart. The same seed always returns the same prices. */
export function prices(seed: number, count: number, start = 240): Candle[] {
  let state = seed * 7919 + 104_729;
  const random = () => (state = (state * 48_271) % 2_147_483_647) / 2_147_483_647;
  let close = start;
  return Array.from({ length: count }, (_, index) => {
    const minute = OPENING_MINUTE + index * 5;
    const open = close;
    close = open + (random() - 0.48) * 9;
    return {
      label: `${twoDigits(Math.floor(minute / 60))}:${twoDigits(minute % 60)}`,
      open,
      close,
      high: Math.max(open, close) + random() * 2,
      low: Math.min(open, close) - random() * 2,
    };
  });
}
