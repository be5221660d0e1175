import { Refusal } from '../answer';
import type { Subject } from '../pictures';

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

/** What the other spaces show of the first one's articles and jobs. */
const TOPICS: Record<string, Subject[]> = {
  'space-learning': ['funds', 'cards', 'insurance', 'retirement', 'savings'],
  'space-crypto': ['crypto', 'gold', 'world'],
  'space-property': ['property', 'bank', 'taxes'],
  'space-careers': ['careers', 'students', 'growth'],
};

export const spacesFor = (topic: Subject) => [
  'space-markets',
  ...Object.keys(TOPICS).filter((space) => TOPICS[space]!.includes(topic)),
];
