import type { PointsCriterion } from '@/api/community/leaderboard';
import { convertToLocalString } from '@/lib/format/numbers';

/** What an action earns or costs, as in "+ 1,500". XP counts where the points are exactly 0. */
export function awardOf({ points, xp }: Pick<PointsCriterion, 'points' | 'xp'>) {
  const value = (points === 0 ? xp : points) ?? 0;
  const isDeduction = value < 0;
  return { isDeduction, text: `${isDeduction ? '-' : '+'} ${convertToLocalString(Math.abs(value)) || 0}` };
}
