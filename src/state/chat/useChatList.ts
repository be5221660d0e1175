import { useEffect, useEffectEvent, useMemo } from 'react';

import { useSignal } from '@/lib/signal';

import { loadCommunityRecord } from '../community/communityRecord';
import { onReturn } from '../queries';
import { store, useAppSelector } from '../store';
import { connectedClient } from './chatConnection';
import { type ChatQuery, createLiveList } from './liveList';

/** The user ids that filters refer to: the member and the community's creator. */
export type People = { me: string; creator: string };

async function connect() {
  // The creator's id comes from the community record, which the home may have failed to load.
  if (!store.getState().community.created_by) await loadCommunityRecord();
  return connectedClient();
}

/** A live list of chats for `ChatList`. A changed query creates a new list, so stale responses can't reach it. */
export function useChatList(queryOf: (people: People) => ChatQuery) {
  const me = useAppSelector(({ communityMetadata }) => communityMetadata.userId ?? '');
  const creator = useAppSelector(({ community }) => community.created_by ?? '');
  const key = JSON.stringify(queryOf({ me, creator }));
  const { state, start, ...list } = useMemo(() => createLiveList(JSON.parse(key), connect), [key]);
  useEffect(start, [start]);
  const repeatFailed = useEffectEvent(() => {
    const { error, isFetchNextPageError, isFetching } = state.get();
    if (error && !isFetchNextPageError && !isFetching) void list.refetch();
  });
  useEffect(() => onReturn(repeatFailed), []);
  return { ...useSignal(state), ...list };
}
