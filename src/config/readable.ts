const NEEDED = 4.5;

const channels = (color: string) =>
  /^#(..)(..)(..)$/
    .exec(color)
    ?.slice(1)
    .map((part) => parseInt(part, 16));

/** The WCAG contrast ratio against white, from 1 to 21. */
function contrastToWhite(rgb: number[]) {
  const [r = 0, g = 0, b = 0] = rgb.map((part) =>
    part <= 10 ? part / 3294.6 : Math.pow((part / 255 + 0.055) / 1.055, 2.4),
  );
  return 1.05 / (0.2126 * r + 0.7152 * g + 0.0722 * b + 0.05);
}

/** True if white text has enough contrast on this colour. */
export const carriesWhite = (color: string) => contrastToWhite(channels(color) ?? []) >= NEEDED;

/** Lowers the colour's lightness, as in HSL, until white text on it has enough contrast. Its hue and saturation stay. */
export function readableUnderWhite(color: string) {
  let rgb = channels(color);
  if (!rgb || carriesWhite(color)) return color;
  const room = (lightness: number) => Math.min(lightness, 255 - lightness);
  let lightness = (Math.max(...rgb) + Math.min(...rgb)) / 2;
  const offsets = rgb.map((part) => (part - lightness) / (room(lightness) || 1));
  while (contrastToWhite(rgb) < NEEDED) {
    lightness -= 0.5;
    rgb = offsets.map((offset) => Math.round(lightness + offset * room(lightness)));
  }
  return `#${rgb.map((part) => part.toString(16).padStart(2, '0')).join('')}`;
}
