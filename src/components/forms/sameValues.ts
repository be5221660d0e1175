export type Fields = Record<string, unknown>;

export const isList = (value: unknown): value is unknown[] => Array.isArray(value);
export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !isList(value) && !(value instanceof Date);

// A numeric `key` only keeps a row's fields mounted.
const fieldsOf = (record: Fields) =>
  Object.keys(record).filter((name) => name !== 'key' || typeof record[name] !== 'number');

export function isBlank(value: unknown): boolean {
  if (isList(value)) return value.every(isBlank);
  if (isRecord(value)) return fieldsOf(value).every((name) => isBlank(value[name]));
  return value === undefined || value === null || value === '' || value === false;
}

/** Without the empty rows at the end, which a form adds to be filled in. */
const filled = (list: unknown[]) => list.slice(0, list.findLastIndex((item) => !isBlank(item)) + 1);

function isSameList(a: unknown[], b: unknown[]): boolean {
  if (a.length !== b.length) return false;
  const isText = (item: unknown) => typeof item === 'string';
  // Switching an id off and on again moves it to the end.
  const [left, right] = a.every(isText) && b.every(isText) ? [[...a].sort(), [...b].sort()] : [a, b];
  return left.every((item, index) => isSame(item, right[index]));
}

/** A stored number becomes a text as soon as its field is used. */
const shown = (value: unknown) => (typeof value === 'number' ? String(value) : value);

/**
 * Whether a form shows the same. Missing, null, '', false and [] are alike, and so are a number and its text. The order
 * of texts doesn't count: a list whose order matters has records.
 */
export function isSame(a: unknown, b: unknown): boolean {
  if (Object.is(shown(a), shown(b)) || (isBlank(a) && isBlank(b))) return true;
  if (isList(a) && isList(b)) return isSameList(filled(a), filled(b));
  if (isRecord(a) && isRecord(b)) {
    return [...new Set([...fieldsOf(a), ...fieldsOf(b)])].every((name) => isSame(a[name], b[name]));
  }
  return a instanceof Date && b instanceof Date && a.getTime() === b.getTime();
}
