/*
 * Runs the chat service's filters and sort orders on arrays in memory. `matcherOf` turns a filter
 * into one test that can be used on many items, and `sorted` orders a copy of a list. Both read
 * items through getters that the caller supplies, and both throw on a field that has none.
 */
import type { Sort } from '../../src/platform/chat/records';

/** An unsupported filter or sort field: a bug in the app, so it fails the running test. */
export class UnknownQuery extends Error {}

/** A getter for each field. An array matches if any of its values does. */
export type Fields<Item> = Record<string, (item: Item) => unknown>;

/**
 * `\p{M}` keeps combining marks, such as Hindi vowel signs, inside their word.
 */
const wordsOf = (text: unknown) =>
  String(text ?? '')
    .toLowerCase()
    .split(/[^\p{L}\p{M}\p{N}]+/u)
    .filter(Boolean);

/**
 * Every word of the query must begin some word of the value, in any order: “no mar” fits “Market
 * notes”. A query without words fits nothing.
 */
function beginsWords(value: unknown, text: unknown) {
  const words = wordsOf(value);
  const beginnings = wordsOf(text);
  return !!beginnings.length && beginnings.every((beginning) => words.some((word) => word.startsWith(beginning)));
}

/**
 * Each operator gets the field's values as a list, empty if there are none. `$gt` compares as
 * text, which suits ISO times but puts `10` before `9`.
 */
const OPERATORS: Record<string, (values: unknown[], given: never) => boolean> = {
  $in: (values, given: unknown[]) => values.some((value) => given.includes(value)),
  $gt: (values, given: string) => values.some((value) => String(value) > given),
  $exists: (values, given: boolean) => !!values.length === given,
  $autocomplete: (values, given: string) => values.some((value) => beginsWords(value, given)),
};

/**
 * `hasOwn` also rejects names that each object inherits, such as `toString`.
 */
function known<T>(table: Record<string, T>, name: string) {
  if (!Object.hasOwn(table, name)) throw new UnknownQuery(`The chat service knows no "${name}"`);
  return table[name]!;
}

/** Validates the whole filter up front, including clauses that no item would reach. */
export function matcherOf<Item>(filter: object, fields: Fields<Item>): (item: Item) => boolean {
  const tests = Object.entries(filter).flatMap(([name, condition]): ((item: Item) => boolean)[] => {
    if (name === '$or' || name === '$and') {
      // An empty `$or` fits no item, an empty `$and` fits all.
      const parts = (condition as object[]).map((part) => matcherOf(part, fields));
      return [(item) => parts[name === '$or' ? 'some' : 'every']((fits) => fits(item))];
    }
    const field = known(fields, name);
    // A missing value becomes `[]`, a single one a list of one, and an array stays a list. So
    // `$exists` treats an empty array as missing.
    const valuesOf = (item: Item) => [field(item) ?? []].flat();
    // A bare value is short for `$in` with that value. Several operators on a field must all hold.
    return Object.entries(typeof condition === 'object' ? condition : { $in: [condition] }).map(([operator, given]) => {
      const fits = known(OPERATORS, operator);
      return (item) => fits(valuesOf(item), given as never);
    });
  });
  return (item) => tests.every((fits) => fits(item));
}

/**
 * Later keys decide ties of earlier ones, and full ties keep their order. Values compare as text,
 * with a missing one as `''`: first for direction 1, last for -1.
 */
export function sorted<Item>(items: Item[], sort: Sort, fields: Fields<Item>) {
  const keys = Object.entries(sort).map(([name, direction]) => ({ valueOf: known(fields, name), direction }));
  return [...items].sort((a, b) => {
    for (const { valueOf, direction } of keys) {
      const [first, second] = [String(valueOf(a) ?? ''), String(valueOf(b) ?? '')];
      if (first !== second) return first < second ? -direction : direction;
    }
    return 0;
  });
}
