import { errorMessage, requireRecord } from '@/api';

/** Returns the id of what was created. A response without one may say why it is a failure. */
export function createdId<Key extends string>(response: Partial<Record<Key, string>> | undefined, key: Key): string {
  if (!response?.[key] && errorMessage(response, '')) throw response;
  return requireRecord(response, key)[key]!;
}
