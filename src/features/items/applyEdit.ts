import type { QueryKey } from '@tanstack/react-query';

import { queryClient } from '@/state/queries';

import type { Item } from './pages';

/**
 * Writes a saved edit into every cached list and page below `queryKey`. Reading them again takes a while and may fail,
 * and the next edit starts from what they show. Fields that the edit leaves undefined keep their value.
 */
export function applyEdit(queryKey: QueryKey, edit: Item) {
  const changes = Object.fromEntries(Object.entries(edit).filter(([, value]) => value !== undefined));
  function edited<T>(value: T): T {
    if (!value || typeof value !== 'object') return value;
    if ((value as Partial<Item>)._id === edit._id) return { ...value, ...changes };
    const copy = Object.assign(Array.isArray(value) ? [] : {}, value) as Record<string, unknown>;
    for (const key of Object.keys(copy)) copy[key] = edited(copy[key]);
    return copy as T;
  }
  queryClient.setQueriesData<unknown>({ queryKey }, edited);
}
