import type { AwardSetting, LeaderboardConfig, LeaderboardEntry } from '@/api/community/leaderboard';
import { firstProblem } from '@/components/forms/problems';

export const scoreOf = ({ points, xp }: LeaderboardEntry) => points || xp || 0;

/** Truncates to two decimals. The inner rounding undoes float errors: 0.29 * 100 is 28.999… */
export const percentileText = (value?: number) =>
  value === undefined ? '' : String(Math.floor(Math.round(value * 1e8) / 1e6) / 100);

/** Infinite if the backend sends none. */
export function limitOf({ update_points_max_limit }: Pick<LeaderboardConfig, 'update_points_max_limit'>) {
  const limit = parseInt(String(update_points_max_limit), 10);
  return Number.isNaN(limit) ? Infinity : limit;
}

/** Returns undefined for a text that the field must ignore. */
export function typedPoints(text: string): AwardSetting['points'] | undefined {
  if (!/^\d*$/.test(text)) return undefined;
  return text ? Number(text) : '';
}

export const exceeds = ({ enabled, points }: AwardSetting, limit: number) => enabled && Number(points) > limit;

export function problemOf(awards: AwardSetting[], limit: number) {
  const place = awards.findIndex((award) => (award.enabled && !award.points) || exceeds(award, limit));
  return firstProblem<{ awards: AwardSetting[] }>([
    place >= 0 && `awards.${place}`,
    `Points cannot be set to ${awards[place]?.points ? `greater than ${limit}` : 0} for any action.`,
  ]);
}
