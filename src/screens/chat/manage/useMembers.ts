import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { errorMessage, resultOf } from '@/api';
import type { OfferedKind } from '@/features/chats/kinds';
import type { OfChat } from '@/navigation/params/chat';
import type { ChannelMember, MemberFilter } from '@/platform/chat/client';
import { connectedClient } from '@/state/chat/chatConnection';
import { queryClient } from '@/state/queries';
import { queryKeys } from '@/state/queryKeys';
import { showSnackbar } from '@/state/snackbar';

import { readableChat } from '../findChat';
import { managing } from './managing';
import { matchesSearch, MEMBER_LIMIT, type MemberChange, withChanges } from './people';

const membersKey = (channelID: string) => [...queryKeys.chatRecord, channelID, 'members'];

async function queryMembers(chat: OfChat, filter: MemberFilter) {
  return (await (await readableChat(chat)).queryMembers(filter, {}, { limit: MEMBER_LIMIT })).members;
}

async function queryAdmins(chat: OfChat) {
  const { user } = await connectedClient();
  return queryMembers(chat, { $or: [{ user_id: user!.id }, { channel_role: 'channel_moderator' }] });
}

/**
 * The members that match the search text. All members are searched on the chat service, admins locally.
 * `isCut`: there may be more than the service returned.
 */
export function useMembers(chat: OfChat, scope: 'all' | 'admins', search: string) {
  const text = search.trim().toLowerCase();
  const isRemote = scope === 'all' && !!text;
  const listed = useQuery({
    queryKey: [...membersKey(chat.channelID), scope],
    queryFn: () => (scope === 'all' ? queryMembers(chat, {}) : queryAdmins(chat)),
    gcTime: 0,
  });
  const found = useQuery({
    queryKey: [...membersKey(chat.channelID), 'search', text],
    queryFn: () => queryMembers(chat, { name: { $autocomplete: text } }),
    enabled: isRemote,
    gcTime: 0,
  });

  const known = listed.data?.filter(({ user }) => matchesSearch(user?.name, text));
  // Until the service responds, show the matches among the loaded members.
  const meanwhile = known?.length && !found.error ? known : undefined;
  const data = isRemote ? (found.data ?? meanwhile) : known;
  const { error, isFetching, refetch } = isRemote ? found : listed;
  return {
    data,
    error,
    isFetching,
    refetch,
    isSearching: isRemote && isFetching,
    isCut: !!data && data.length >= MEMBER_LIMIT,
  };
}

const confirmations: Record<MemberChange, string> = {
  promote: 'Promoted to admin successfully!',
  demote: 'Admin removed successfully!',
  remove: 'Subscriber removed successfully!',
};

/** Optimistic changes: apply `pending` to the list. It never enters the cache, so a refusal needs no rollback. */
export function useMemberChanges(kind: OfferedKind, channelID: string) {
  const [pending, setPending] = useState<Partial<Record<string, MemberChange>>>({});

  async function send(change: MemberChange, selectedMember: string) {
    setPending((others) => ({ ...others, [selectedMember]: change }));
    const result = await resultOf(managing[kind.name][change], { selectedMember, channelID });
    if (result.status === 200) {
      queryClient.setQueriesData<ChannelMember[]>(
        { queryKey: membersKey(channelID) },
        (members) => members && withChanges(members, { [selectedMember]: change }),
      );
    }
    setPending((others) => ({ ...others, [selectedMember]: undefined }));
    showSnackbar(result.status === 200 ? confirmations[change] : errorMessage(result));
  }
  return { pending, send };
}
