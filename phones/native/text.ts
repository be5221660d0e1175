/** Part of a text, in one style. A view inside the text is one character with a `width`. */
export type Run = { text: string; size: number; lineHeight?: number; width?: number };
/** `end` is where its last letter ends. */
type Line = { text: string; width: number; end: number; height: number };

const emptyLine = (): Line => ({ text: '', width: 0, end: 0, height: 0 });

/** The widths of Roboto's characters from the space to the tilde, in hundredths of the font's size. */
const WIDTHS =
  `25 26 32 62 56 73 62 17 34 35 43 57 20 28 26 41 56 56 56 56 56 56 56 56 56 56 24 21 51 55 52 47 90 65 62 65
  66 57 55 68 71 27 55 63 54 87 71 69 63 69 62 59 60 65 64 89 63 60 60 27 41 27 42 45 31 54 56 52 56 53 35 56 55 24 24 51 24
  88 55 57 56 57 34 52 33 55 48 75 50 47 50 34 24 34 68`
    .split(/\s+/)
    .map(Number);
const LATIN = 56;
const EMOJI = 125;
const ICON = 100;

function widthOf(character: string) {
  if (/\p{Mark}/u.test(character)) return 0;
  if (/\p{Co}/u.test(character)) return ICON;
  if (/\p{Extended_Pictographic}/u.test(character)) return EMOJI;
  return WIDTHS[character.charCodeAt(0) - 32] ?? LATIN;
}

const widthOfText = (text: string, size: number) =>
  (Array.from(text).reduce((sum, character) => sum + widthOf(character), 0) * size) / 100;

/** The height of a line without a `lineHeight`, as a share of the font's size. */
const NATURAL_HEIGHT = 1.18;

/** Views end on whole pixels, so a text can lose a part of one. */
const ROUNDING = 0.5;

/** Breaks a text after spaces and hyphens, and words that are wider than the line anywhere. */
export function breakLines(runs: Run[], maxWidth: number, maxLines = Infinity): Line[] {
  const lines = [emptyLine()];
  const add = (text: string, width: number, height: number, isNewLine: boolean) => {
    if (isNewLine) lines.push(emptyLine());
    const line = lines.at(-1)!;
    line.text += text;
    line.width += width;
    if (/[^\s\uFFFC]/.test(text)) line.end = line.width;
    line.height = Math.max(line.height, height);
  };
  for (const { text, size, lineHeight = Math.ceil(size * NATURAL_HEIGHT), width: fixed } of runs) {
    for (const word of text.split(/(?<=[ \n-])/)) {
      const width = fixed ?? widthOfText(word, size);
      const line = lines.at(-1)!;
      // A space at the end of a line may hang over.
      const hasRoom = line.width + (fixed ?? widthOfText(word.replace(/[ \n]+$/, ''), size)) <= maxWidth + ROUNDING;
      if (width <= maxWidth || hasRoom) add(word, width, lineHeight, !hasRoom && line.width > 0);
      else
        for (const letter of word) {
          const letterWidth = widthOfText(letter, size);
          add(letter, letterWidth, lineHeight, lines.at(-1)!.width + letterWidth > maxWidth && lines.at(-1)!.width > 0);
        }
      if (word.endsWith('\n')) add('', 0, lineHeight, true);
      if (lines.length > maxLines) return lines.slice(0, maxLines);
    }
  }
  return lines;
}
