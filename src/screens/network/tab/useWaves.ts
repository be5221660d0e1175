import { useQueries } from '@tanstack/react-query';
import { useState } from 'react';

import { sharedBy } from '@/features/chats/filters';
import { hiddenOrNot } from '@/platform/chat/common';
import { connectedClient } from '@/state/chat/chatConnection';
import { queryClient } from '@/state/queries';
import { queryKeys } from '@/state/queryKeys';

/** "unknown" until the chat service has answered. */
export type WaveState = 'unknown' | 'open' | 'waved';

/** Returns those of `ids` with whom the member has a direct chat. */
async function fetchWaved(ids: string[]) {
  const client = await connectedClient();
  const filter = { type: 'messaging', ...sharedBy(client.user!.id, ...ids), ...hiddenOrNot };
  const chats = await client.queryChannels(filter, {}, { watch: false, limit: 30 });
  return ids.filter((id) => chats.some(({ state }) => id in state.members));
}

/** Makes one chat query for each page of user ids. After an error, or for a member without chats, nobody is waved. */
export function useWaves(pages: string[][], isPartOfChat: boolean | undefined) {
  const [justWaved, setJustWaved] = useState<string[]>([]);
  const answers = useQueries({
    queries: pages.map((ids) => ({
      queryKey: [...queryKeys.waves, ...ids],
      queryFn: () => (ids.length ? fetchWaved(ids) : []),
      enabled: !!isPartOfChat,
      gcTime: 0,
    })),
    combine: (results) => results.map(({ data, isPending }) => ({ waved: data, isPending })),
  });

  return {
    stateOf(id: string): WaveState {
      const { waved, isPending } = answers[pages.findIndex((ids) => ids.includes(id))] ?? {};
      if (justWaved.includes(id) || waved?.includes(id)) return 'waved';
      return isPending && isPartOfChat !== false ? 'unknown' : 'open';
    },
    markWaved: (id: string) => setJustWaved((ids) => [...ids, id]),
    async refetch() {
      const before = justWaved;
      await queryClient.invalidateQueries({ queryKey: queryKeys.waves });
      setJustWaved((ids) => ids.filter((id) => !before.includes(id)));
    },
  };
}
