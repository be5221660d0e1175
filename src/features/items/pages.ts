import { uniqueBy } from '@/lib/lists';

export type Item = { _id: string };

/** `next` is the offset of the following page. */
export type ItemPage<Row> = { rows: Row[]; total?: number; next: number };

/** Decides from the loaded pages whether there is another. */
export type HasMore = (last: ItemPage<unknown>, loaded: number) => boolean;

export const untilTotal: HasMore = ({ total = 0, rows }, loaded) => rows.length > 0 && total > loaded;
export const untilShortPage: HasMore = ({ next }, loaded) => next <= loaded;
export const untilEmptyPage: HasMore = ({ rows }) => rows.length > 0;

/** Removes a deleted row. Offsets and totals go down by one, or the next page would skip a row. */
export function withoutRow<Row extends Item>(pages: ItemPage<Row>[], id: string) {
  if (!pages.some(({ rows }) => rows.some((row) => row._id === id))) return pages;
  return pages.map(({ rows, total, next }) => ({
    rows: rows.filter((row) => row._id !== id),
    total: total && total - 1,
    next: next - 1,
  }));
}

/** Drops hidden rows, and repeats: a new item pushes the last row of a page onto the next one. */
export function shownRows<Row extends Item>(rows: Row[], hidden: string[]) {
  return uniqueBy(rows, ({ _id }) => _id).filter(({ _id }) => !hidden.includes(_id));
}
