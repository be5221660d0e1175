/** Returns the id of what was created. Without one the response is a failure, and may say why. */
export function createdId<Key extends string>(response: Partial<Record<Key, string>> | undefined, key: Key) {
  const id = response?.[key];
  if (!id) throw response;
  return id;
}
