import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { asPromise } from '@/api';
import type { ChannelRecord } from '@/api/account/channels';
import { useRefetchOnReturn } from '@/components/query/useRefetchOnReturn';
import type { OfferedKind } from '@/features/chats/kinds';
import { stopAffiliate, useOwnerAction } from '@/features/selling/ownerActions';
import type { ChatSettingsParams } from '@/navigation/params/chat';
import type { ChatChannel } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';
import { getContactList } from '@/state/contacts/contactList';
import { queryKeys } from '@/state/queryKeys';

import { findChat } from '../findChat';
import { creatorIdOf, useRole } from '../role';

type Loaded = { record: ChannelRecord; channel?: ChatChannel };

async function load(kind: OfferedKind, params: ChatSettingsParams | undefined): Promise<Loaded> {
  if (!params) throw new Error('No chat was named');
  const { channelID, source, isFromPaywall } = params;
  const [{ channelData: record }, channel] = await Promise.all([
    asPromise(kind.fetchSettingsRecord, { channelID }),
    isFromPaywall ? undefined : findChat({ channelID, channelType: source }),
  ]);
  // A missing channel is expected for a paid chat: only members can load it.
  if (!record || !(channel || isFromPaywall || record.c_paid_flag)) throw new Error('There is no such chat');
  return { record, channel };
}

/** Counts the creator plus the moderators. */
async function countAdministrators(channel: ChatChannel) {
  const { members } = await channel.queryMembers({ channel_role: 'channel_moderator' }, {}, { limit: 100 });
  return 1 + members.filter(({ user_id }) => user_id !== creatorIdOf(channel)).length;
}

/** Loads the channel from the chat client and its record from the backend. Refetches on return. */
export function useSettings(kind: OfferedKind, params: ChatSettingsParams | undefined) {
  const client = useQueryClient();
  const channelID = params?.channelID ?? '';
  const queryKey = [...queryKeys.chatRecord, channelID, 'settings'];
  const query = useQuery({ queryKey, queryFn: () => load(kind, params), structuralSharing: false, gcTime: 0 });
  const { record, channel } = query.data ?? {};
  const data = useChannel(channel, (chat) => chat.data);
  const role = useRole(channel);

  const { data: administrators } = useQuery({
    queryKey: [...queryKey, 'administrators'],
    enabled: role.isCreator,
    queryFn: () => countAdministrators(channel!),
  });

  useRefetchOnReturn(queryKey);

  // Preload contacts for the creator, who alone can add subscribers from them.
  useEffect(() => {
    if (role.isCreator) void getContactList();
  }, [role.isCreator]);

  const [isStopping, perform] = useOwnerAction();
  const stopAction =
    record?.affiliateData &&
    stopAffiliate(kind.name, record.affiliateData, (affiliateData) =>
      client.setQueryData<Loaded>(queryKey, { channel, record: { ...record, affiliateData } }),
    );

  const facts = record && { kind, role, record, data };
  return { query, facts, channel, administrators, isStopping, stopAction, perform };
}
