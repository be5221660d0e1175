// Numeric fields accept pasted text, so their values are parsed strictly.

export type Typed = string | number | null | undefined;

export const textOf = (value: Typed) => String(value ?? '');

export const isBlank = (value: Typed) => !textOf(value).trim();

/** Removes the separators from a typed number, for requests that send it as text. */
export const ungrouped = <Value extends Typed>(value: Value) =>
  (typeof value === 'string' ? value.replace(/[,\s]/g, '') : value) as Value;

const NUMBER = /^[+-]?((\d+|\d{1,3}([,\s]\d{2,3})*[,\s]\d{3})(\.\d*)?|\.\d+)$/;

/**
 * Reads the whole text as a decimal, grouped as in "1,00,000" or not. Blank is 0; anything else, such as "12abc" or
 * "1e3", is NaN.
 */
export const readDecimal = (value: Typed) =>
  isBlank(value) || NUMBER.test(textOf(value).trim()) ? Number(ungrouped(textOf(value))) : NaN;

/** Reads a price or a count. Three decimals are refused, since "1.000" is a thousand in many languages. */
export const readAmount = (value: Typed) => (/\.\d{3}\s*$/.test(textOf(value)) ? NaN : readDecimal(value));

/** Like `readAmount`, but cuts off the decimals. */
export const readInteger = (value: Typed) => Math.trunc(readAmount(value));
