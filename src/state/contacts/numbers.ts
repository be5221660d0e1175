import { getCountries, getCountryCallingCode, isSupportedCountry, parsePhoneNumberFromString } from 'libphonenumber-js';

import type { DeviceContact } from '@/api/account/contacts';
import type { PhoneBookContact } from '@/platform/types';

const SHORTEST = 7;
const LONGEST = 15;

/** The country with this calling code. Several share one, such as 1 and 7, but write their numbers alike. */
function countryWith(callingCode = '') {
  const digits = callingCode.replace(/\D/g, '');
  return [...(['US'] as const), ...getCountries()].find((country) => getCountryCallingCode(country) === digits);
}

type Origin = { callingCode?: string; phoneCountry?: string | null };

/**
 * Returns unique numbers in E.164 format, each under the first contact that has it. Those without a country get the
 * member's calling code, else the phone's country. Empty without either.
 */
export function numbersOf(book: PhoneBookContact[], { callingCode, phoneCountry }: Origin): DeviceContact[] {
  const own = countryWith(callingCode);
  if (!own && !phoneCountry) return [];
  const region = own ?? (phoneCountry && isSupportedCountry(phoneCountry) ? phoneCountry : undefined);
  const entries = new Map<string, DeviceContact>();
  for (const { id, fullName, givenName, familyName, phones } of book) {
    const displayName = fullName || [givenName, familyName].filter(Boolean).join(' ') || null;
    for (const { number } of phones) {
      const phonenumber = parsePhoneNumberFromString(number?.replace(/\s/g, '') ?? '', region)?.number ?? '';
      if (phonenumber.length < SHORTEST || phonenumber.length > LONGEST || entries.has(phonenumber)) continue;
      entries.set(phonenumber, { displayName, recordID: id || null, phonenumber });
    }
  }
  return [...entries.values()];
}
