export const analyticMetrics = {
  DAUCount: true,
  PreviousDayDAUCount: true,
  PreviousMonthMAUCount: true,
  MAUCount: true,
  UserJoinedCount: true,
  UserJoinedLast7DaysCount: true,
  UserJoinedTillNow: true,
} as const;

type InsightDelta = { type: 'up' | 'down'; percentage: string };

/** Undefined if there is nothing to compare. An unchanged count is "down". */
export function getPercentageIncreaseOrDecrease(previous?: number, current?: number): InsightDelta | undefined {
  if (!previous || current == null) return undefined;
  const percentage = Math.abs(((current - previous) / previous) * 100).toFixed(2);
  return { type: current > previous ? 'up' : 'down', percentage: percentage.replace('.00', '') };
}
