import { useIsFocused } from '@react-navigation/native';
import { useEffect, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import type { ChatChannel } from '@/platform/chat/client';
import { useChannel, useChatClient } from '@/state/chat/chatHooks';

/** Debounce delay, so a burst of messages is marked read in one request. */
const DELAY = 200;

function followAppState(listener: () => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** Truthy while something is unread, and changes with each new message. Muted and silent ones raise no count. */
function lastUnreadOf({ state: { unread, lastMessage: last, membership, read } }: ChatChannel, me = '') {
  if (unread > 0) return last?.id ?? true;
  return !!membership && !!last && last.user.id !== me && last.created_at > (read[me] ?? '') && last.id;
}

/** Marks the chat read while it is focused, the app is active and the newest message is visible. */
export function useMarkRead(channel: ChatChannel, showsNewest: boolean) {
  const isAppOpen = useSyncExternalStore(followAppState, () => AppState.currentState === 'active');
  const isReading = useIsFocused() && isAppOpen && showsNewest;
  const client = useChatClient();
  const unreadUpTo = useChannel(channel, (chat) => lastUnreadOf(chat, client?.user?.id));
  useEffect(() => {
    if (!isReading || !unreadUpTo) return;
    const mark = () => void channel.markRead().catch(() => {});
    const timer = setTimeout(mark, DELAY);
    const returns = client?.on('connection.changed', ({ online }) => online && mark());
    return () => {
      clearTimeout(timer);
      returns?.unsubscribe();
    };
  }, [client, channel, isReading, unreadUpTo]);
}
