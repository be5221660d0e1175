// What the grid shows for a person.
import type { MemberListEntry } from '@/api/community/members';
import type { NetworkPerson } from '@/api/community/network';
import type { PersonName } from '@/api/records';
import { latestBy } from '@/lib/lists';

export type Card = {
  user_id: string;
  person: Partial<PersonName>;
  details: (string | undefined)[];
  /** The card and its button ignore presses. */
  isDisabled?: boolean;
};

export const discoveredCard = ({ user_id, profile_obj = {} }: NetworkPerson): Card => ({
  user_id,
  person: profile_obj,
  details: [profile_obj.company, profile_obj.address?.location],
});

export const memberCard = ({ user_id, profile_obj = {}, work }: MemberListEntry): Card => ({
  user_id,
  person: { ...profile_obj, first_name: profile_obj.first_name || 'Someone' },
  details: [work],
  isDisabled: !profile_obj.first_name,
});

/** Offset pages overlap when somebody joins between two requests. */
export const withoutRepeats = <T extends { user_id: string }>(people: readonly T[]) =>
  latestBy(people, ({ user_id }) => user_id);

export const inPairs = <T>(items: T[]) =>
  items.flatMap((_, index) => (index % 2 ? [] : [items.slice(index, index + 2)]));
