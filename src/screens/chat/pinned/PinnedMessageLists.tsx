import { useQuery } from '@tanstack/react-query';

import type { ScreenProps } from '@/navigation/params';

import { readableChat } from '../findChat';
import { MessageCards } from '../search/MessageCards';
import { findPinned } from './pinnedMessages';

export default function PinnedMessageLists({ route: { params } }: ScreenProps<'PinnedMessageLists'>) {
  const query = useQuery({
    queryKey: ['pinnedMessages', params],
    queryFn: async () => findPinned(await readableChat(params)),
    gcTime: 0,
  });
  return <MessageCards title="Pinned Messages" chat={params} query={query} lines={3} />;
}
