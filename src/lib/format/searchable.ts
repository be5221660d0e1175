/** Normalizes text so that a search ignores accents, case and surrounding spaces. */
export const searchable = (text: string) =>
  text
    .trim()
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();
