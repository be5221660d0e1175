import type { CommunityDetails, CommunityProfile, CommunityProfileEdit } from '@/api/community/communities';
import type { Tag } from '@/api/records';
import { isOpenableLink } from '@/lib/format/links';

import { filledLinks, type LinkRow, linkRowsOf } from './links';

export type ProfileForm = {
  name: string;
  description: string;
  category: string[];
  links: LinkRow[];
  guidelines: string;
};

/** The parts of a profile that are uploaded rather than typed. */
type ProfileMedia = Pick<CommunityProfile, 'community_pic' | 'community_banner_pic' | 'media_object'>;

export const formOf = (details: CommunityDetails): ProfileForm => ({
  name: details.name,
  description: details.description ?? '',
  category: (details.category ?? []).filter(Boolean),
  links: linkRowsOf((details.social_links ?? []).filter(Boolean)),
  guidelines: details.meta_data?.guidelines ?? '',
});

export function problemOf({ name, links }: ProfileForm) {
  if (!name.trim()) return 'Please add community name';
  return filledLinks(links).every(({ url }) => isOpenableLink(url)) ? undefined : 'Please add valid URLs';
}

export const profileOf = (form: ProfileForm, media: ProfileMedia, loaded: CommunityDetails): CommunityProfileEdit => ({
  ...media,
  name: form.name,
  description: form.description,
  category: form.category,
  social_links: filledLinks(form.links),
  meta_data: { ...loaded.meta_data, guidelines: form.guidelines },
});

const WORD = /[A-Z]{2,}(?=[A-Z][a-z]|\b)|[A-Z]?[a-z]+\d*|[A-Z]|\d+/g;

/** Text without Latin letters or digits keeps its own characters. */
export const toSnakeCase = (text: string) => (text.match(WORD) ?? text.trim().split(/\s+/)).join('_').toLowerCase();

export const tagsOf = (categories: string[]): Tag[] =>
  categories.map((category) => ({ label: category.trim(), value: toSnakeCase(category) }));
