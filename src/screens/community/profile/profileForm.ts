import type { CommunityDetails, CommunityProfileEdit, IntroMediaItem } from '@/api/community/communities';
import type { Tag } from '@/api/records';
import { firstProblem } from '@/components/forms/problems';
import { isOpenableLink } from '@/lib/format/links';

import { filledLinks, type LinkRow, linkRowsOf } from './links';

type ProfileForm = {
  name: string;
  description: string;
  category: string[];
  links: LinkRow[];
  guidelines: string;
  community_pic: string | undefined;
  community_banner_pic: string | undefined;
  media_object: IntroMediaItem[];
};

export const formOf = (details: CommunityDetails): ProfileForm => ({
  name: details.name,
  description: details.description ?? '',
  category: (details.category ?? []).filter(Boolean),
  links: linkRowsOf((details.social_links ?? []).filter(Boolean)),
  guidelines: details.meta_data?.guidelines ?? '',
  community_pic: details.community_pic,
  community_banner_pic: details.community_banner_pic,
  media_object: (details.media_object ?? []).filter((item) => item?.type && (item.image_url || item.video_url)),
});

export function problemOf({ name, links }: ProfileForm) {
  const wrong = links.findIndex(({ link: { url } }) => url && !isOpenableLink(url));
  return firstProblem<ProfileForm>(
    [!name.trim() && 'name', 'Please add community name'],
    [wrong >= 0 && `links.${wrong}`, 'Please add valid URLs'],
  );
}

export const profileOf = (
  { links, guidelines, ...form }: ProfileForm,
  loaded: CommunityDetails,
): CommunityProfileEdit => ({
  ...form,
  social_links: filledLinks(links),
  meta_data: { ...loaded.meta_data, guidelines },
});

const WORD = /[A-Z]{2,}(?=[A-Z][a-z]|\b)|[A-Z]?[a-z]+\d*|[A-Z]|\d+/g;

/** Text without Latin letters or digits keeps its own characters. */
export const toSnakeCase = (text: string) => (text.match(WORD) ?? text.trim().split(/\s+/)).join('_').toLowerCase();

export const tagsOf = (categories: string[]): Tag[] =>
  categories.map((category) => ({ label: category.trim(), value: toSnakeCase(category) }));
