/** Offsets from the entry value: the first stop-loss, then each pyramid level with its trailed stop-loss. */
// prettier-ignore
const PYRAMID_TABLES = {
  one: { sl: -24, pyramids: [[10, -17], [22, -7], [29, 2], [40, 12], [47, 16], [54, 22], [60, 28]] },
  two: { sl: -41, pyramids: [[13, -24], [21, -9], [32, 3], [42, 11], [51, 19], [56, 27], [63, 30]] },
} as const;

export const EMPTY_PLAN = { entry: 0, stopLoss: 0, rows: Array.from({ length: 7 }, () => ({ value: 0, slValue: 0 })) };

/** Undefined for an entry value outside the tables' range. */
export function planOf(entry: number): typeof EMPTY_PLAN | undefined {
  if (entry < 25 || entry > 110) return undefined;
  const { sl, pyramids } = entry <= 70 ? PYRAMID_TABLES.one : PYRAMID_TABLES.two;
  return {
    entry,
    stopLoss: entry + sl,
    rows: pyramids.map(([p1, p2]) => ({ value: entry + p1, slValue: entry + p2 })),
  };
}
