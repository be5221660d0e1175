// Numeric fields accept pasted text, so their values are parsed strictly.

import { plainDigits } from './typedText';

export type Typed = string | number | null | undefined;

export const textOf = (value: Typed) => String(value ?? '');

export const isBlank = (value: Typed) => !textOf(value).trim();

/**
 * Without what people write around a price: "₹ 1,499", "Rs. 500/-". The number pad of an iPhone set to Germany or Brazil
 * has a comma only, so "299,50" gets a decimal point.
 */
const bareNumber = (value: Typed) =>
  plainDigits(textOf(value))
    .replace(/^\s*(₹|rs\.?|inr|[$€£])/i, '')
    .replace(/\/-\s*$/, '')
    .trim()
    .replace(/^([^.,]*),(\d{1,2})$/, '$1.$2');

/** Removes the separators and the currency from a typed number, for requests that send it as text. */
export const ungrouped = <Value extends Typed>(value: Value) =>
  (typeof value === 'string' ? bareNumber(value).replace(/[,\s]/g, '') : value) as Value;

const NUMBER = /^[+-]?((\d+|\d{1,3}([,\s]\d{2,3})*[,\s]\d{3})(\.\d*)?|\.\d+)$/;

/**
 * Reads the whole text as a decimal, grouped as in "1,00,000" or not. Blank is 0; anything else, such as "12abc" or
 * "1e3", is NaN.
 */
export const readDecimal = (value: Typed) =>
  isBlank(value) || NUMBER.test(bareNumber(value)) ? Number(ungrouped(textOf(value))) : NaN;

/** Reads a price or a count. Three decimals are refused, since "1.000" is a thousand in many languages. */
export const readAmount = (value: Typed) => (/\.\d{3}$/.test(bareNumber(value)) ? NaN : readDecimal(value));

/** Like `readAmount`, but cuts off the decimals. */
export const readInteger = (value: Typed) => Math.trunc(readAmount(value));

/** Reads a price without decimals. Only the stored one keeps them, or the edit of another field would lower it. */
export function readPrice(typed: Typed, stored: Typed) {
  const price = readAmount(typed);
  return price === readAmount(stored) ? price : Math.trunc(price);
}
