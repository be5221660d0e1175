import type { InterestGroup } from '@/api/community/network';
import { locationList } from '@/config/locations';
import { searchable } from '@/lib/format/searchable';

export type Option = { key: string; value: string };

/** The keys of the ticked options, in the order they were ticked. */
export type Filter = { interests: string[]; locations: string[] };

export const NO_FILTER: Filter = { interests: [], locations: [] };

export const sizeOf = ({ interests, locations }: Filter) => interests.length + locations.length;

export const formatInterests = (names: string[] = []): Option[] =>
  names.filter(Boolean).map((value) => ({ key: value.toLowerCase().trim().replaceAll(' ', ''), value }));

export const locationOptions: Option[] = locationList.map(({ name }) => ({ key: name.toLowerCase(), value: name }));

/** If options share a key, the first one's name is used. */
export const namesOf = (keys: string[], options: Option[]) =>
  keys.flatMap((key) => options.find((option) => option.key === key)?.value ?? []);

/** A group passes if it has any of the interests. */
export const filterGroup = (group: Partial<Pick<InterestGroup, 'interests'>>, interests: string[]) =>
  !interests.length || interests.some((name) => group.interests?.includes(name));

/** Matches the start of any word of the place. */
export const searchLocation = ({ value }: Option, text: string) =>
  searchable(value)
    .split(/[ ,-]/)
    .some((word) => word.startsWith(searchable(text)));
