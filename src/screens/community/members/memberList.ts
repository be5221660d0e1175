import type { MemberListEntry, MembersReply } from '@/api/community/members';
import { truncate } from '@/lib/format/words';

export const PAGE_SIZE = 20;
export const SEARCH_PAGE_SIZE = 5;

export const STAFF_TABS = [
  { key: 'moderators', title: 'Moderators', name: 'Moderators' },
  { key: 'support_agents', title: 'Support Agents', name: 'Support Agents' },
  { key: 'assistant_moderators', title: 'Asst. moderators', name: 'Assistant Moderators' },
] as const;

export const membersIn = (reply: MembersReply) => (reply.users?.list ?? reply.list) as MemberListEntry[];

export const hasName = (entry?: MemberListEntry) => !!(entry?.profile_obj?.first_name || entry?.profile_obj?.last_name);

/** The text to search for, or an empty string: a phone number needs eight digits. */
export const searchTextOf = (typed: string) => (/^\d{1,7}$/.test(typed) ? '' : typed.trim());

export const shortLabel = (label = '') => truncate(label, 20, 17);
