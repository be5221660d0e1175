/** Gateways and maintenance pages respond with HTML, even with status 200. The content type is unreliable. */
export const isHtml = (body: unknown) => typeof body === 'string' && /^\s*</.test(body);

/** Records that are found by their position: poll options, quiz results, questions that others refer to, ranks. */
const POSITIONAL = ['options', 'answers', 'providerAceesQns', 'top_participants'];

type List = unknown[] & { sentCount?: number };

/** The length of a list in the response, dropped items included. Paging by row count depends on it. */
export const sentCount = (list: readonly unknown[]) => (list as List).sentCount ?? list.length;

function dropNullItems(list: List, key: string) {
  if (!list.includes(null)) return;
  const items = list.filter((item) => item !== null);
  if (POSITIONAL.includes(key) && typeof items[0] === 'object') {
    list.forEach((item, index) => (list[index] = item ?? {}));
  } else {
    // Enumerable, because React Query copies plain lists after a refetch, which would lose a hidden property.
    list.sentCount = list.length;
    list.length = 0;
    for (const item of items) list.push(item);
  }
}

/**
 * Deletes null properties and list items in place, so that destructuring defaults apply and lists hold only records.
 * In a positional list, an empty record takes the item's place.
 */
export function dropNulls(value: unknown, key = '') {
  if (!value || typeof value !== 'object') return;
  if (Array.isArray(value)) {
    dropNullItems(value, key);
    return value.forEach((item) => dropNulls(item));
  }
  const record = value as Record<string, unknown>;
  for (const [name, field] of Object.entries(record)) {
    if (field === null) delete record[name];
    else dropNulls(field, name);
  }
}
