/** Gateways and maintenance pages respond with HTML, even with status 200. The content type is unreliable. */
export const isHtml = (body: unknown) => typeof body === 'string' && /^\s*</.test(body);

/** Deletes null properties in place, so that destructuring defaults apply. Array items keep their positions. */
export function dropNulls(value: unknown) {
  if (!value || typeof value !== 'object') return;
  if (Array.isArray(value)) return value.forEach(dropNulls);
  const record = value as Record<string, unknown>;
  for (const key of Object.keys(record)) {
    if (record[key] === null) delete record[key];
    else dropNulls(record[key]);
  }
}

/**
 * Returns the record, or throws if it has none of these fields. Use it where an empty 200 response must not count:
 * for the record that a form saves back whole, and for the id of something just created.
 */
export function requireRecord<T extends object>(record: T | undefined, ...anyOf: [keyof T, ...(keyof T)[]]): T {
  if (record && anyOf.some((key) => record[key] !== undefined)) return record;
  throw new Error(`The response has no ${anyOf.join(' or ')}`);
}
