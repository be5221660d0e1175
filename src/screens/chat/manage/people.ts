import type { ContactEntry } from '@/api/account/contacts';
import type { Person } from '@/features/people/PersonRow';
import type { ChannelMember, ChatChannel } from '@/platform/chat/client';

/** The most members that the chat service returns for one query. */
export const MEMBER_LIMIT = 100;

/** `isMember`: already in the chat, so can't be chosen. */
export type Candidate = Person & { isMember?: boolean };

export type MemberChange = 'promote' | 'demote' | 'remove';

export const isSubscriber = ({ role }: ChannelMember) => role !== 'owner' && role !== 'moderator';

export const personOf = ({ user_id, user }: ChannelMember, note?: string): Person => ({
  id: user_id,
  name: user?.name,
  picture: user?.image,
  note,
});

export const roleLabel = (member: ChannelMember) =>
  isSubscriber(member) ? 'Subscriber' : member.role === 'owner' ? 'Owner' : 'Admin';

export const adminCandidates = (members: ChannelMember[]): Candidate[] =>
  members.filter(isSubscriber).map((member) => ({ ...personOf(member), lastActive: member.user?.last_active }));

/** One candidate per account: a contact can hold several people's numbers, and a person can be in several contacts. */
export function contactCandidates(contacts: ContactEntry[]): Candidate[] {
  const people = new Map<string, Candidate>();
  for (const { onDorvesk, dorveskID: id, displayName, dorveskPic, dorveskUserFullName } of contacts) {
    if (!onDorvesk || !id || people.has(id)) continue;
    const note = dorveskUserFullName ? `On Zove as ${dorveskUserFullName}` : 'On Zove';
    people.set(id, { id, name: displayName ?? undefined, picture: dorveskPic, note });
  }
  return [...people.values()];
}

/** Sets `isMember` on every candidate, with as many queries as the limit requires. */
export async function markMembers(chat: Pick<ChatChannel, 'queryMembers'>, people: Candidate[]): Promise<Candidate[]> {
  const inChat = new Set<string>();
  for (let start = 0; start < people.length; start += MEMBER_LIMIT) {
    const ids = people.slice(start, start + MEMBER_LIMIT).map(({ id }) => id);
    const { members } = await chat.queryMembers({ user_id: { $in: ids } }, {}, { limit: MEMBER_LIMIT });
    for (const { user_id } of members) inChat.add(user_id);
  }
  return people.map((person) => ({ ...person, isMember: inChat.has(person.id) }));
}

/** An empty search matches everybody, including people without a name. */
export const matchesSearch = (name: string | undefined, search: string) =>
  (name ?? '').toLowerCase().includes(search.trim().toLowerCase());

/** Keeps the order in which people were chosen. */
export const toggled = (chosen: Person[], person: Person) =>
  chosen.some(({ id }) => id === person.id) ? chosen.filter(({ id }) => id !== person.id) : [...chosen, person];

/** Applies changes, given by user id, to a list of members. */
export const withChanges = (members: ChannelMember[], changes: Partial<Record<string, MemberChange>>) =>
  members.flatMap((member): ChannelMember[] => {
    const change = changes[member.user_id];
    if (!change) return [member];
    return change === 'remove' ? [] : [{ ...member, role: change === 'promote' ? 'moderator' : 'member' }];
  });
