/** The flag emoji: the country code as two regional indicator symbols. */
export const flagOf = (code: string) =>
  String.fromCodePoint(...[...code].map((letter) => letter.charCodeAt(0) + 0x1f1a5));
