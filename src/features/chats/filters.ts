// Parts of chat service queries. Members are matched by id: names aren't unique.
import type { ListFilter } from '@/state/chat/liveList';

export const having = (member: string) => ({ members: { $in: [member] } });

/** The chats that `me` shares with any of the `others`. */
export const sharedBy = (me: string, ...others: string[]): ListFilter => ({
  $and: [having(me), { members: { $in: others } }],
});

export const freeChatsOf = (creator: string): ListFilter => ({
  type: { $in: ['BroadcastChannel', 'Groups'] },
  created_by_id: creator,
});
