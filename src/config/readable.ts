const NEEDED = 4.5;

const channels = (color: string) =>
  /^#(..)(..)(..)$/
    .exec(color)
    ?.slice(1)
    .map((part) => parseInt(part, 16));

/** How white stands out, from 1 to 21. */
function contrastToWhite(rgb: number[]) {
  const [r = 0, g = 0, b = 0] = rgb.map((part) =>
    part <= 10 ? part / 3294.6 : Math.pow((part / 255 + 0.055) / 1.055, 2.4),
  );
  return 1.05 / (0.2126 * r + 0.7152 * g + 0.0722 * b + 0.05);
}

/** White texts can be read on it. */
export const carriesWhite = (color: string) => contrastToWhite(channels(color) ?? []) >= NEEDED;

/** The colour, darkened as far as white texts on it need. */
export function readableUnderWhite(color: string) {
  let rgb = channels(color);
  if (!rgb) return color;
  while (contrastToWhite(rgb) < NEEDED) rgb = rgb.map((part) => Math.floor(part * 0.97));
  return `#${rgb.map((part) => part.toString(16).padStart(2, '0')).join('')}`;
}
