import type { SocialLink } from '@/api/community/communities';
import { truncate } from '@/lib/format/words';

/** A row of the form. Offered rows are the empty ones that the editor adds; they stay below the community's own. */
export type LinkRow = { id: number; link: SocialLink; isOffered: boolean };

const PLATFORMS = ['facebook', 'instagram', 'youtube', 'whatsapp', 'twitter', 'telegram'];

const extractPlatform = (url: string) =>
  ['facebook', 'youtube', 'instagram', 'twitter', 'whatsapp', 'telegram'].find((name) => url.includes(name)) ?? 'web';

/** The saved links, then an empty row for each missing platform, and one for the web if there is no such link. */
export function linkRowsOf(saved: SocialLink[]): LinkRow[] {
  const missing = PLATFORMS.filter((type) => !saved.some((link) => link.type === type));
  const offered: SocialLink[] = missing.map((type) => ({ type, url: '' }));
  if (saved.every(({ type }) => PLATFORMS.includes(type))) offered.push({ need: true, type: 'web', url: '' });
  return [...saved, ...offered].map((link, id) => ({
    id,
    link: { ...link, url: link.url ?? '' },
    isOffered: id >= saved.length,
  }));
}

export function addLinks(rows: LinkRow[], urls: string[]): LinkRow[] {
  const firstId = Math.max(-1, ...rows.map(({ id }) => id)) + 1;
  return [
    ...rows.filter(({ isOffered }) => !isOffered),
    ...urls.map((url, index) => ({ id: firstId + index, link: { type: extractPlatform(url), url }, isOffered: false })),
    ...rows.filter(({ isOffered }) => isOffered),
  ];
}

export const setLink = (rows: LinkRow[], id: number, url: string) =>
  rows.map((row) => (row.id === id ? { ...row, link: { ...row.link, url } } : row));

/** An added web link loses its row; any other row is only emptied. */
export const removeLink = (rows: LinkRow[], { id, link }: LinkRow) =>
  link.type === 'web' && !link.need ? rows.filter((row) => row.id !== id) : setLink(rows, id, '');

export const filledLinks = (rows: LinkRow[]) => rows.map(({ link }) => link).filter(({ url }) => url);

/** What a row shows while it isn't focused. */
export function shortLink({ link: { url }, isOffered }: LinkRow) {
  const most = isOffered ? 25 : 24;
  return truncate(url, most);
}
