import { callingCountries } from '@/config/callingCountries';

import { plainDigits } from './typedText';

export type PhoneNumber = { callingCode?: string; number: string };

export const INDIA = '91';

export function callingCodeOf(region?: string | null) {
  if (!region || !Object.hasOwn(callingCountries, region)) return undefined;
  return callingCountries[region as keyof typeof callingCountries].countryCallingCodes[0]?.slice(1);
}

export const digitsOf = (text: string) => plainDigits(text).replace(/\D/g, '');

/** No calling code is the start of another, so at most one matches. */
const leadingCodeOf = (digits: string) =>
  Object.values(callingCountries)
    .flatMap(({ countryCallingCodes }) => countryCallingCodes.map((code) => code.slice(1)))
    .find((code) => digits.startsWith(code));

/**
 * Keeps only digits. A number pasted with "+" brings its own calling code. No Indian number starts with 0, which is only
 * dialled within the country; elsewhere it can belong to the number, as in Italy.
 */
export function readNumber(typed: string, callingCode?: string): PhoneNumber {
  // "(0)" marks a digit that is only dialled within the country.
  const international = digitsOf(/\+(.*)/.exec(typed)?.[1]?.replace('(0)', '') ?? '');
  const own = international && leadingCodeOf(international);
  const number = own ? international.slice(own.length) : digitsOf(typed);
  const code = own || callingCode;
  return { callingCode: code, number: code === INDIA ? number.replace(/^0+/, '') : number };
}

/** Only Indian numbers have a length that is known to be complete. */
export const sendsByItself = ({ callingCode, number }: PhoneNumber) => callingCode === INDIA && number.length === 10;
