import { MB } from '../units';

/** Parses the leading number of a string, as in "12.5 kg". */
const read = (value: unknown) => (typeof value === 'number' ? value : parseFloat(String(value)));

/** 1234567 becomes 12,34,567. */
const group = (digits: string) => digits.replace(/\B(?=(\d\d)+\d$)/g, ',');

/** Formats with Indian digit grouping, at most `decimals` decimals and no trailing zeros. */
export function groupIndian(value: number, decimals: number) {
  if (!Number.isFinite(value)) return '';
  const [whole = '', fraction = ''] = Math.abs(value).toFixed(decimals).split('.');
  const rest = fraction.replace(/0+$/, '');
  const text = rest ? `${group(whole)}.${rest}` : group(whole);
  return value < 0 && text !== '0' ? `-${text}` : text;
}

export const numberLocalisation = (value: unknown) => groupIndian(read(value), 2);

/** Prices are in rupees. */
export const getCurrencyPrefix = () => '₹';

const units = [
  [1e9, 'b'],
  [1e6, 'm'],
  [1e3, 'k'],
] as const;

/** 1500 becomes 1.50k. Rounding never moves a count to the next unit. */
export function formatCount(count: unknown) {
  const value = read(count);
  if (Number.isNaN(value)) return '';
  const unit = units.find(([size]) => value >= size);
  if (!unit) return String(value);
  const [size, letter] = unit;
  return (value / size).toFixed(2).replace('.00', '') + letter;
}

/** Formats a limit for use in a message. Zero returns an empty string; a string is returned unchanged. */
export function convertToLocalString(value: number | string | null | undefined) {
  if (typeof value === 'string') return value;
  return value ? groupIndian(value, 3) : '';
}

const currencySigns = new Map([
  ['INR', '₹'],
  ['USD', '$'],
  ['EUR', '€'],
]);

export const fetchCurrencyPrefix = (code?: string) => currencySigns.get(code ?? '') ?? '*';

export const bytesToMB = (bytes: number) => Math.floor(bytes / MB);
export const bytesToKB = (bytes: number) => Math.floor(bytes / 1024);
