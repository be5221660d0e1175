import { isSupportedCountry, parsePhoneNumberFromString } from 'libphonenumber-js';

import type { DeviceContact } from '@/api/account/contacts';
import type { PhoneBookContact } from '@/platform/types';

const SHORTEST = 7;
const LONGEST = 15;

/** Returns unique numbers in E.164 format, each under the first contact that has it. Empty without a country. */
export function numbersOf(book: PhoneBookContact[], country: string | null | undefined): DeviceContact[] {
  if (!country) return [];
  const region = isSupportedCountry(country) ? country : undefined;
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
