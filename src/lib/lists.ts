/** Adds the item to the end of the list, or removes it if it is there. */
export const toggled = <T>(items: readonly T[], item: T) =>
  items.includes(item) ? items.filter((other) => other !== item) : [...items, item];

/** Keeps the first item of each id, and all that have none. */
export function uniqueBy<T>(items: readonly T[], idOf: (item: T) => string | undefined) {
  const seen = new Set<string>();
  return items.filter((item) => {
    const id = idOf(item);
    return !id || (!seen.has(id) && !!seen.add(id));
  });
}

/** Keeps the last item of each id, at the position of the first. For pages that overlap. */
export const latestBy = <T>(items: readonly T[], idOf: (item: T) => unknown) => [
  ...new Map(items.map((item) => [idOf(item), item])).values(),
];
