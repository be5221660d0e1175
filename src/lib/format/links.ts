import { leadsOutside } from '@/platform/address';

/** Adds a scheme if missing, since users also type "example.org". */
export const withScheme = (address: string) => (/^https?:\/\//i.test(address) ? address : `http://${address}`);

const hasWebAddress = (text: string) => /[-a-z\d@:%._~#=]\.[a-z\d()]+\b/i.test(text);

/** Checks a link that a user typed. Schemes that the app refuses to open, such as "javascript:", don't pass. */
export function isOpenableLink(text: string) {
  const [start = ''] = text.trim().split(/[/?#]/);
  const hasScheme = start.includes(':') && !/^[^:.]+\.[^:]+:\d+$/.test(start);
  return hasWebAddress(text) && (!hasScheme || leadsOutside(text));
}

/** Returns the URL to open for a link that a user typed, or undefined if there is none that is safe to open. */
export function typedLink(text: string) {
  const link = text.trim();
  if (leadsOutside(link)) return link;
  return isOpenableLink(link) ? withScheme(link) : undefined;
}

/** Like `typedLink`, but for http and https only. A link without a scheme gets https. */
export function webLink(text: string) {
  const link = text.trim();
  if (/^https?:\/\//i.test(link)) return link;
  return /^[^\s:/@.]+(\.[^\s:/@.]+)+(:\d+)?([/?#]|$)/.test(link) ? `https://${link}` : undefined;
}

// A link includes only balanced parentheses, no double quotes, and no trailing punctuation.
const LINK =
  /\b(?:https?:\/\/|www\.)[^\s!-/:-@[-`{-~][^\s<>"“”„«»()]*(?:\([^\s<>"“”„«»()]*\)[^\s<>"“”„«»()]*)*(?<![.,:;!?'‘’“”„«»…*\]}।॥۔،؛؟])/gi;

// Each part is drawn by itself, and tens of thousands would freeze a phone.
const MOST_PARTS = 2000;

/** Splits a text into links, which have an `address`, and the plain text between them. */
export function cutAtLinks(text: string) {
  const parts: { text: string; address?: string }[] = [];
  let end = 0;
  for (const { 0: link, index } of text.matchAll(LINK)) {
    if (parts.length >= MOST_PARTS) break;
    if (index > end) parts.push({ text: text.slice(end, index) });
    parts.push({ text: link, address: withScheme(link) });
    end = index + link.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end) });
  return parts;
}
