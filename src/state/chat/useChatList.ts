import { useEffect, useMemo } from 'react';

import { connectedClient } from './chatConnection';
import { openCommunityRecord } from '../community/communityRecord';
import { useSignal } from '@/lib/signal';
import { store, useAppSelector } from '../store';
import { type ChatQuery, createLiveList } from './liveList';

/** The ids that filters name: the member's and that of the community's creator. */
export type People = { me: string; creator: string };

async function connect() {
  // Only the community's record tells who the creator is, and the home may have failed to read it.
  if (!store.getState().community.created_by) await openCommunityRecord();
  return connectedClient();
}

/** A live list of chats for `ChatList`. Another query is another list: no late answer to the former reaches it. */
export function useChatList(queryOf: (people: People) => ChatQuery) {
  const me = useAppSelector(({ communityMetadata }) => communityMetadata.userId ?? '');
  const creator = useAppSelector(({ community }) => community.created_by ?? '');
  const key = JSON.stringify(queryOf({ me, creator }));
  const { state, start, refetch, fetchNextPage } = useMemo(() => createLiveList(JSON.parse(key), connect), [key]);
  useEffect(start, [start]);
  return { ...useSignal(state), refetch, fetchNextPage };
}
