import type { SocialLink } from '@/api/community/profile';

export const BADGE_SIZE = 80;
export const BADGE_GAP = 30;

/** One dot for up to 3 badges, then one more for every 4, up to four. */
export const dotCount = (badges: number) => Math.min(Math.floor(badges / 4) + 1, 4);

/** The dot whose share of the row is at the window's centre. A boundary belongs to the lower dot. */
export function activeDot(badges: number, scrollOffset: number, windowWidth: number) {
  const dots = dotCount(badges);
  const centre = Math.max(scrollOffset, 0) + windowWidth / 2 - 16;
  return Math.min(Math.ceil((centre * dots) / ((BADGE_SIZE + BADGE_GAP) * badges)), dots) - 1;
}

const NETWORKS = ['linkedIn', 'instagram', 'facebook', 'twitter', 'youtube', 'web'];

export const shownLinks = (links: SocialLink[] = []) =>
  links.flatMap((link) => (link?.url && NETWORKS.includes(link.type) ? [{ type: link.type, url: link.url }] : []));
