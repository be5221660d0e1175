import { Refusal } from '../answer';

export function findById<T extends { _id: string }>(list: T[], id: string, noun: string) {
  const found = list.find(({ _id }) => _id === id);
  if (!found) throw new Refusal(404, { message: `This ${noun} can't be found` });
  return found;
}

/** Removes the record in place, and returns an empty response. */
export function removeById<T extends { _id: string }>(list: T[], id: string, noun: string) {
  list.splice(list.indexOf(findById(list, id, noun)), 1);
  return {};
}

/** Without spaces there is one feed. */
export const inSpace = <T extends { spaces: string[] }>(list: T[], spaceId?: string) =>
  list.filter(({ spaces }) => !spaceId || spaces.includes(spaceId));

/** The first space, and the one about this topic if there is one. */
export const spacesFor = (topic: string) =>
  ['markets', ...['crypto', 'property', 'careers'].filter((name) => name === topic)].map((name) => `space-${name}`);
