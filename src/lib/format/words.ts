import type { Space } from '@/api/community/spaces';
import type { PersonName } from '@/api/records';

export const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

export function convertSecondsToHumanReadableFormat(seconds = 0) {
  const whole = Math.floor(seconds);
  if (whole < 60) return `${whole} secs`;
  const hours = Math.floor(whole / 3600);
  const minutes = twoDigits(Math.floor(whole / 60) % 60);
  return hours ? `${twoDigits(hours)}h ${minutes}m` : `${minutes} m ${twoDigits(whole % 60)} s`;
}

/** "01:15", or "1:01:40" for an hour or more. */
export function convertToTimeFormat(seconds?: number | null) {
  const whole = Math.max(0, Math.floor(seconds || 0));
  const hours = Math.floor(whole / 3600);
  return `${hours ? `${hours}:` : ''}${twoDigits(Math.floor(whole / 60) % 60)}:${twoDigits(whole % 60)}`;
}

export const fullName = ({ first_name, last_name }: Partial<PersonName> = {}) =>
  [first_name, last_name].filter(Boolean).join(' ').trim();

export const capitalize = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

/** Cuts a text longer than `longest` down to `kept` characters and "...". Never splits a surrogate pair. */
export function truncate(text: string, longest: number, kept = longest) {
  const characters = [...text];
  return characters.length > longest ? `${characters.slice(0, kept).join('')}...` : text;
}

export const pluralize = (word: string, count?: number) => (count === 1 ? word : `${word}s`);

/** "1 lesson", "3 lessons". */
export const withCount = (count: number, word: string) => `${count} ${pluralize(word, count)}`;

function getOrdinalIndicator(value: number) {
  const teens = value % 100 >= 11 && value % 100 <= 13;
  return (!teens && ['', 'st', 'nd', 'rd'][value % 10]) || 'th';
}

export const getOrdinal = (value: number) => `${value}${getOrdinalIndicator(value)}`;

/** Returns an empty string if the list or id is missing, and null if no space matches. */
export function findNameById(spaces: Space[] | undefined, id: string | undefined) {
  if (!spaces?.length || !id) return '';
  return spaces.find((space) => space.space_id === id)?.name ?? null;
}

/** "Pune, Maharashtra, India" becomes "Pune, India". */
export function shortenCity(description: string) {
  const [city = '', , country] = description.split(',');
  return country ? `${city},${country}` : city;
}
