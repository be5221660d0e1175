// Numeric fields accept pasted text, so their values are parsed strictly.

export type Typed = string | number | null | undefined;

export const textOf = (value: Typed) => String(value ?? '');

export const isBlank = (value: Typed) => !textOf(value).trim();

/** Reads the whole text as a decimal. Blank is 0; anything else, such as "12abc" or "1e3", is NaN. */
export const readDecimal = (value: Typed) =>
  /^\s*([+-]?(\d+\.?\d*|\.\d+))?\s*$/.test(textOf(value)) ? Number(textOf(value)) : NaN;

/** Reads the integer that the text starts with, or NaN. */
export const readInteger = (value: Typed) => parseInt(textOf(value), 10);
