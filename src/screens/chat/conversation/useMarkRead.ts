import { useIsFocused } from '@react-navigation/native';
import { useEffect, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import type { ChatChannel } from '@/platform/chat/client';
import { useChannel } from '@/state/chatHooks';

/** Messages that come in a rush are marked together. */
const DELAY = 200;

function followAppState(listener: () => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** What shows at the bottom of the chat in front has been read. */
export function useMarkRead(channel: ChatChannel, showsNewest: boolean) {
  const isAppOpen = useSyncExternalStore(followAppState, () => AppState.currentState === 'active');
  const isReading = useIsFocused() && isAppOpen && showsNewest;
  const unreadUpTo = useChannel(channel, ({ state }) => state.unread > 0 && (state.lastMessage?.id ?? true));
  useEffect(() => {
    if (!isReading || !unreadUpTo) return;
    const timer = setTimeout(() => void channel.markRead().catch(() => {}), DELAY);
    return () => clearTimeout(timer);
  }, [channel, isReading, unreadUpTo]);
}
