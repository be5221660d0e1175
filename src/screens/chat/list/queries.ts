// The chat service query of each chat list.
import { freeChatsOf, having, sharedBy } from '@/features/chats/filters';
import type { ChatQuery, ListFilter } from '@/state/chat/liveList';
import type { People } from '@/state/chat/useChatList';

/** Minimum length of a search text. */
export const SHORTEST_SEARCH = 3;

/** A search text and the matching chat names returned by the backend. */
export type FoundNames = { text: string; names: string[] };

const directChats = (me: string): ListFilter => ({
  ...having(me),
  type: 'messaging',
  last_message_at: { $gt: '2023-05-01T00:00:00.000Z' },
});

function filterOfChip(chip: string, { me, creator }: People): ListFilter {
  if (chip === 'dms') return directChats(me);
  const own = { ...having(me), created_by_id: creator };
  if (chip === 'free_user_query' || chip === 'paid_user_query') {
    return {
      ...own,
      type: 'Groups',
      support_group: true,
      is_paid_user: chip === 'paid_user_query',
      last_message_at: { $gt: '2023-01-01T00:00:00.000Z' },
    };
  }
  return {
    ...own,
    $or: [{ support_group: false }, { support_group: { $exists: false } }],
    type: { $in: ['BroadcastChannelPaid', 'GroupsPaid', 'Groups', 'BroadcastChannel'] },
  };
}

/** The query of the Chats tab, optionally limited to `cids`. */
export const tabQuery = (people: People, chip: string, cids?: string[]): ChatQuery => ({
  filter: { ...filterOfChip(chip, people), ...(cids && { cid: { $in: cids } }) },
  newest: 'last_message_at',
  takesAllJoined: true,
});

const freeChats = (creator: string, { text, names }: FoundNames): ListFilter => ({
  ...freeChatsOf(creator),
  ...(text && { name: { $in: names.length ? names : [text] } }),
});

/** Interest groups that the member has joined or can join or, with `userId`, all groups that the two share. */
export function groupSearchQuery({ me, creator }: People, found: FoundNames, joined = false, userId = ''): ChatQuery {
  const members = userId ? sharedBy(me, userId) : { ...(joined && having(me)), interest_based_group: true };
  return { filter: { ...members, ...freeChats(creator, found) }, newest: 'created_at', isToJoin: !userId && !joined };
}

export const ownGroupsQuery = ({ me, creator }: People, found: FoundNames): ChatQuery => ({
  filter: { ...having(me), ...freeChats(creator, found) },
  newest: 'last_message_at',
});

export const directChatsQuery = ({ me }: People, name: string): ChatQuery => ({
  filter: {
    ...directChats(me),
    ...(name.length >= SHORTEST_SEARCH && { 'member.user.name': { $autocomplete: name } }),
  },
  newest: 'last_message_at',
});
