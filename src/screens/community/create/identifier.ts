import emojiRegex from 'emoji-regex';

/** Also removes U+FE0F, which some keyboards append to an emoji; it would be invisible in the link. */
export const cleanIdentifier = (text: string) =>
  text
    .replace(emojiRegex(), '')
    .replace(/\uFE0F/g, '')
    .trim();

/** White space and ASCII punctuation other than "." and "_". Letters of any script are fine. */
export const hasForbiddenCharacter = (identifier: string) => /[\s!-\-/:-@[-^`{-~]/.test(identifier);
