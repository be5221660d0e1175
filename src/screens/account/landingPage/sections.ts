import type { Bio } from '@/api/account/profile';
import { isBlank } from '@/lib/format/typedNumbers';

type Entry<List extends keyof Bio> = NonNullable<Bio[List]>[number];

/** A list entry with a key that stays stable as other entries are added or removed. */
export type Kept<T> = { key: number; entry: T };

export const keep = <T>(entry: T, key: number): Kept<T> => ({ key, entry });

export const withEntry = <T>(list: Kept<T>[], entry: T) => [...list, keep(entry, (list.at(-1)?.key ?? -1) + 1)];

export type Texts = Record<string, string | undefined>;

/** Configuration of one list of cards. */
export type Section<T extends Texts> = {
  title: string;
  /** Each card's heading, followed by its number. */
  cardTitle?: string;
  hasPicture?: boolean;
  fields: { key: keyof T & string; label: string }[];
  /** The two required fields of an entry. */
  needed: [keyof T & string, keyof T & string];
  /** Validation error for when there are several entries and one is incomplete. */
  refusal: string;
  /** Validation errors for a single entry that lacks one required field. A fully empty one is allowed. */
  refusalWithout?: { [Key in keyof T]?: string };
  blank: T;
};

export const featuredIn: Section<Entry<'user_featured_in'>> = {
  title: 'Featured In',
  hasPicture: true,
  fields: [{ key: 'url', label: 'Feature in URL' }],
  needed: ['image', 'url'],
  refusal: ' Please add data in feature in section',
  blank: { image: '', url: '' },
};

export const testimonials: Section<Entry<'user_testimonials'>> = {
  title: 'Testimonials Data',
  cardTitle: 'Testimonial',
  hasPicture: true,
  fields: [
    { key: 'text', label: 'Text' },
    { key: 'reviewerName', label: 'Reviewer Name' },
    { key: 'reviewerSubtitle', label: 'Reviewer Subtitle' },
  ],
  needed: ['text', 'reviewerName'],
  refusal: ' Please add data in testimonial section',
  refusalWithout: {
    text: ' Please add text in testimonial section',
    reviewerName: ' Please add reviewer name in testimonial section',
  },
  blank: { text: '', reviewerName: '', reviewerSubtitle: '' },
};

export const questions: Section<Entry<'user_faq'>> = {
  title: 'Frequently asked questions',
  cardTitle: 'Question',
  fields: [
    { key: 'que', label: 'Add question' },
    { key: 'ans', label: 'Add answer' },
  ],
  needed: ['que', 'ans'],
  refusal: ' Please add all question and answer in FAQ section',
  refusalWithout: {
    que: ' Please add question in FAQ section',
    ans: ' Please add answer in FAQ section',
  },
  blank: { que: '', ans: '' },
};

export const areFilled = <T extends Texts>({ needed }: Section<T>, list: Kept<T>[]) =>
  list.every(({ entry }) => needed.every((key) => !isBlank(entry[key])));

/** Returns the message about an incomplete entry, and the place of its empty field, such as "1.url". */
export function gapIn<T extends Texts>({ needed, refusal, refusalWithout }: Section<T>, list: Kept<T>[]) {
  if (list.length !== 1) {
    const index = list.findIndex(({ entry }) => needed.some((key) => isBlank(entry[key])));
    const gap = needed.find((key) => isBlank(list[index]?.entry[key]));
    return index < 0 ? undefined : { place: `${index}.${gap}`, message: refusal };
  }
  // A single entry may be left empty.
  const { entry } = list[0]!;
  const [first, second] = needed;
  const gap = entry[first] && isBlank(entry[second]) ? second : entry[second] && isBlank(entry[first]) && first;
  const message = gap && refusalWithout?.[gap];
  return message ? { place: `0.${gap}`, message } : undefined;
}
