import type { LegendListRef } from '@legendapp/list/react-native';
import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useWhileFocused } from '@/components/lists/useWhileFocused';
import { Loader } from '@/components/query/Loader';
import { ErrorView } from '@/components/query/QueryView';
import { palette } from '@/config/palette';
import type { ChannelState } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';

import { DayLabel } from '../look/DayLabel';
import { useConversation } from './context';
import { FloatingDay, type FloatingDayHandle } from './FloatingDay';
import { NewestButton } from './NewestButton';
import { MarkedContext, RowList } from './RowList';
import { rowsOf, sendingId } from './rows';
import { useMarkRead } from './useMarkRead';
import { usePaging } from './usePaging';
import { JUMP_POSITION, usePlace } from './usePlace';

const AT_ONCE = { animated: false };
const LOOK_AGAIN = 250;

function useRows({ messages, atOldest }: ChannelState) {
  const [firsts, setFirsts] = useState<string[]>([]);
  const rows = rowsOf(messages, atOldest, firsts);
  const first = rows[0]?.message?.id;
  if (first && !firsts.includes(first)) setFirsts([...firsts, first]);
  return rows;
}

/** Whether the list is scrolled to the newest message, and whether it may auto-scroll to new ones. */
function useEnd(list: RefObject<LegendListRef | null>, isSettled: boolean, atNewest: boolean) {
  const [isAtEnd, setIsAtEnd] = useState(true);
  useEffect(() => {
    const shown = isSettled && list.current;
    if (!shown) return;
    const look = () => {
      const { isFollowingEnd, isWithinMaintainScrollAtEndThreshold } = shown.getState();
      setIsAtEnd(isFollowingEnd || isWithinMaintainScrollAtEndThreshold);
    };
    look();
    const { listen } = shown.getState();
    const ends = [listen('isFollowingEnd', look), listen('isWithinMaintainScrollAtEndThreshold', look)];
    return () => ends.forEach((end) => end());
  }, [list, isSettled]);

  // Wait a frame for the newest page to render, or the list would auto-scroll to its end and lose the position.
  const [reached, setReached] = useState(atNewest);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setReached(atNewest));
    return () => cancelAnimationFrame(frame);
  }, [atNewest]);
  const isLive = atNewest && reached;
  return { isLive, showsNewest: isLive && isAtEnd };
}

/** The message list. Opens at the newest message or `openAt`, paginates both ways and keeps the scroll position. */
export function MessageList({ openAt }: { openAt?: string }) {
  const { channel, kind, isInterestBased } = useConversation();
  const state = useWhileFocused(useChannel(channel, (chat) => chat.state));
  const { messages, atNewest, unread } = state;
  const rows = useRows(state);
  const list = useRef<LegendListRef>(null);
  const day = useRef<FloatingDayHandle>(null);

  const { place, isMoving, hasFailed, marked, openAtNewest } = usePlace({ channel, state, rows, list, openAt });
  const [settled, setSettled] = useState<typeof place>();
  const isSettled = !!place && settled === place;
  const { isLoadingOlder } = usePaging(channel, list, isSettled && !isMoving);

  const { isLive, showsNewest } = useEnd(list, isSettled, atNewest);
  useMarkRead(channel, isSettled && showsNewest);

  const scrollToEnd = () => void list.current?.scrollToEnd(AT_ONCE);

  // After a burst of messages right after mount, auto-scroll stops short of the end, so check again.
  const lastId = messages.at(-1)?.id;
  useEffect(() => {
    if (!isSettled || !isLive) return;
    const timer = setTimeout(() => {
      const { isFollowingEnd, isAtEnd } = list.current?.getState() ?? {};
      if (isFollowingEnd && !isAtEnd) void list.current?.scrollToEnd(AT_ONCE);
    }, LOOK_AGAIN);
    return () => clearTimeout(timer);
  }, [isSettled, isLive, lastId]);

  // Scroll to a message that the member sends, even when scrolled up or offline.
  const sending = sendingId(messages);
  const showSent = useEffectEvent(() => {
    scrollToEnd();
    if (!atNewest) openAtNewest();
  });
  useLayoutEffect(() => {
    if (sending) showSent();
  }, [sending]);

  if (hasFailed) return <ErrorView message={kind.loadFailed} onRetry={openAtNewest} />;
  if (!place) return <Loader color={palette.chatLoader} />;

  return (
    <MarkedContext value={marked}>
      <RowList
        key={place.key}
        ref={list}
        rows={rows}
        initialScrollAtEnd={place.index < 0}
        initialScrollIndex={place.index < 0 ? undefined : { index: place.index, viewPosition: JUMP_POSITION }}
        maintainScrollAtEnd={isLive && AT_ONCE}
        onReady={() => setSettled(place)}
        onStartReachedThreshold={1}
        onEndReachedThreshold={1}
        onFirstVisibleItemChanged={({ item }) => day.current?.setTime(item.time)}
        onScroll={() => isSettled && !showsNewest && day.current?.show()}
        ListHeaderComponent={
          <View style={styles.top}>
            {isLoadingOlder && <ActivityIndicator aria-label="Loading older messages" color={palette.chatLoader} />}
          </View>
        }
      />
      {!rows.length && (
        <View pointerEvents="none" style={styles.empty}>
          <DayLabel text="No messages yet" isInterestBased={isInterestBased} />
        </View>
      )}
      <FloatingDay ref={day} />
      {isSettled && !showsNewest && (
        <NewestButton unread={unread} isBusy={isMoving} onPress={atNewest ? scrollToEnd : openAtNewest} />
      )}
    </MarkedContext>
  );
}

const styles = StyleSheet.create({
  top: { height: 32, justifyContent: 'center' },
  empty: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
});
