import { twoDigits } from '@/lib/format/words';

export const playbackRates = [0.5, 0.75, 1, 1.25, 1.5, 1.75, 2];

/** "1:05", or "75:00": minutes don't roll over into hours. */
export const clockText = (seconds: number) => `${Math.floor(seconds / 60)}:${twoDigits(seconds % 60)}`;
