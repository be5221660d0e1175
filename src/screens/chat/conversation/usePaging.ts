import type { LegendListRef } from '@legendapp/list/react-native';
import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';

import type { ChatChannel } from '@/platform/chat/client';
import { isReceived } from '@/platform/chat/common';
import { useChannel, useChatClient } from '@/state/chat/chatHooks';

/** The hosted service allows 60 requests a minute, so few large pages go further than many small ones. */
const PAGE = 100;
const RETRY_PAUSE = 10_000;

/** Loads the next page near either end of the list, and retries a failed one. */
export function usePaging(channel: ChatChannel, list: RefObject<LegendListRef | null>, isSettled: boolean) {
  const client = useChatClient();
  // If all loaded messages are deleted, the list has no rows: it never settles or reports a near end.
  const isBlank = useChannel(channel, ({ state }) => state.messages.every(({ type }) => type === 'deleted'));
  const isOn = useIsFocused() && (isSettled || isBlank);
  const before = useChannel(channel, ({ state }) => (state.atOldest ? undefined : state.messages.find(isReceived)?.id));
  const after = useChannel(channel, ({ state }) =>
    state.atNewest ? undefined : state.messages.findLast(isReceived)?.id,
  );
  const asked = useRef(new Set<string>());
  const [loadingBefore, setLoadingBefore] = useState<string>();

  async function load(side: 'before' | 'after', id: string) {
    const page = `${side}/${id}`;
    if (asked.current.has(page)) return;
    asked.current.add(page);
    if (side === 'before') setLoadingBefore(id);
    await channel.loadMessages({ limit: PAGE, [side]: id }).catch(() => {});
    asked.current.delete(page);
    if (side === 'before') setLoadingBefore((other) => (other === id ? undefined : other));
  }

  const loadNearby = useEffectEvent(() => {
    const { isNearStart, isNearEnd } = list.current?.getState() ?? {};
    if (before && (isNearStart || isBlank)) void load('before', before);
    if (after && (isNearEnd || isBlank)) void load('after', after);
  });

  // Not `onStartReached`: it misses a jump from one end to the other, and a page that leaves the end still near.
  useEffect(() => {
    if (!isOn || !list.current) return;
    const { listen } = list.current.getState();
    const frame = requestAnimationFrame(() => loadNearby());
    const timer = setInterval(() => loadNearby(), RETRY_PAUSE);
    const ends = [
      () => cancelAnimationFrame(frame),
      () => clearInterval(timer),
      listen('isNearStart', (isNear) => isNear && loadNearby()),
      listen('isNearEnd', (isNear) => isNear && loadNearby()),
      client?.on('connection.changed', ({ online }) => online && loadNearby()).unsubscribe,
    ];
    return () => ends.forEach((end) => end?.());
  }, [client, list, isOn, before, after]);

  return { isLoadingOlder: !!before && loadingBefore === before };
}
