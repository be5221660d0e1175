import { useWhileFocused } from '@/components/lists/useWhileFocused';
import type { Message } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';

import { useConversation } from './context';
import { RowList } from './RowList';
import { rowsOf } from './rows';

/** Search results. Uses the chat's live copy of a message if it is loaded. */
export function SearchResults({ messages }: { messages: Message[] }) {
  const { channel } = useConversation();
  const held = useChannel(channel, ({ state }) => state.messages);
  const current = messages.map((found) => held.find(({ id }) => id === found.id) ?? found);
  const rows = useWhileFocused(rowsOf(current, true));
  return <RowList key={messages.map(({ id }) => id).join()} rows={rows} initialScrollAtEnd />;
}
