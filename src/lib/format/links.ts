/** Members write "example.org", too. */
export const withScheme = (address: string) => (/^https?:\/\//i.test(address) ? address : `http://${address}`);

/** True when a web address stands anywhere in the text. */
export const hasWebAddress = (text: string) => /[-a-z\d@:%._~#=]\.[a-z\d()]{1,6}\b/i.test(text);

// Brackets belong to a link in pairs, punctuation at its end not at all.
const LINK =
  /\b(?:https?:\/\/|www\.)[^\s!-/:-@[-`{-~][^\s<>"()]*(?:\([^\s<>"()]*\)[^\s<>"()]*)*(?<![.,:;!?'…*\]}।॥])/gi;

/** Cuts a text into links, which have an `address`, and what stands between them. */
export function cutAtLinks(text: string) {
  const parts: { text: string; address?: string }[] = [];
  let end = 0;
  for (const { 0: link, index } of text.matchAll(LINK)) {
    if (index > end) parts.push({ text: text.slice(end, index) });
    parts.push({ text: link, address: withScheme(link) });
    end = index + link.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end) });
  return parts;
}
