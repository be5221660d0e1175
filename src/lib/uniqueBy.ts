/** Keeps the first item of each id. */
export function uniqueBy<T>(items: readonly T[], idOf: (item: T) => string) {
  const seen = new Set<string>();
  return items.filter((item) => !seen.has(idOf(item)) && !!seen.add(idOf(item)));
}
