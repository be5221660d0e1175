import type { Bio, LandingPage } from '@/api/account/profile';
import type { UserSettingsResponse } from '@/api/account/settings';
import { withScheme } from '@/lib/format/links';

import { featuredIn, keep, type Kept, questions, testimonials } from './sections';

export type ListName = 'user_website' | 'user_featured_in' | 'user_testimonials' | 'user_gallery' | 'user_faq';

/** The text fields, named as in the record. Missing values are empty strings. */
export type FormTexts = Record<'f_n' | 'l_n' | 'u_n' | 'p_pic' | Exclude<keyof Bio, ListName>, string>;

export type Form = FormTexts & {
  /** The user name that the backend has. It can only be set once. */
  storedName: string;
  user_website: string[];
  user_featured_in: Kept<typeof featuredIn.blank>[];
  user_testimonials: Kept<typeof testimonials.blank>[];
  user_gallery: Kept<NonNullable<Bio['user_gallery']>[number]>[];
  user_faq: Kept<typeof questions.blank>[];
};

const listOf = <T>(stored: T[] | null | undefined, otherwise: T[]) =>
  (Array.isArray(stored) ? stored.filter(Boolean) : otherwise).map(keep);

export function formOf({ f_n, l_n, u_n, p_pic, bio_obj }: UserSettingsResponse): Form {
  const bio = bio_obj ?? {};
  return {
    f_n: f_n || '',
    l_n: l_n || '',
    u_n: u_n || '',
    storedName: u_n || '',
    p_pic: p_pic || '',
    user_description: bio.user_description || '',
    user_bio: bio.user_bio || '',
    user_location: bio.user_location || '',
    user_instagram: bio.user_instagram || '',
    user_twitter: bio.user_twitter || '',
    user_tiktok: bio.user_tiktok || '',
    user_facebook: bio.user_facebook || '',
    user_linkedIn: bio.user_linkedIn || '',
    user_youtube: bio.user_youtube || '',
    user_website: [bio.user_website ?? []].flat().filter(Boolean),
    user_featured_in: listOf(bio.user_featured_in, [featuredIn.blank]),
    user_testimonials: listOf(bio.user_testimonials, [testimonials.blank]),
    user_gallery: listOf(bio.user_gallery, []),
    user_faq: listOf(bio.user_faq, [questions.blank]),
  };
}

const SITES = {
  user_facebook: ['facebook', 'fb', 'm.facebook'],
  user_linkedIn: ['linkedin', 'in.linkedin'],
  user_youtube: ['youtube', 'm.youtube'],
};

/** Returns the normalized URL, or undefined if the text isn't a link to that site. */
export function linkOn(site: keyof typeof SITES, { [site]: text }: Form) {
  for (const name of SITES[site]) {
    const start = new RegExp(`^(https?://)?(www\\.)?${name.replace('.', '\\.')}\\.com/(?=\\S+$)`, 'i');
    if (start.test(text)) return text.replace(start, `https://${name.includes('.') ? '' : 'www.'}${name}.com/`);
  }
  return undefined;
}

const entriesOf = <T>(list: Kept<T>[]) => list.map(({ entry }) => entry);

export const bodyOf = (form: Form): LandingPage => ({
  f_n: form.f_n,
  l_n: form.l_n || null,
  p_pic: form.p_pic || false,
  u_n: form.u_n || false,
  bio_obj: {
    user_location: form.user_location || null,
    user_website: form.user_website.map(withScheme),
    user_description: form.user_description || null,
    user_bio: form.user_bio || null,
    user_instagram: form.user_instagram || null,
    user_facebook: linkOn('user_facebook', form) ?? null,
    user_linkedIn: linkOn('user_linkedIn', form) ?? null,
    user_tiktok: form.user_tiktok || null,
    user_twitter: form.user_twitter || null,
    user_youtube: linkOn('user_youtube', form) ?? null,
    user_featured_in: entriesOf(form.user_featured_in),
    user_testimonials: entriesOf(form.user_testimonials),
    user_gallery: entriesOf(form.user_gallery),
    user_faq: entriesOf(form.user_faq),
  },
});
