import type { LegendListRef } from '@legendapp/list/react-native';
import { useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect, useEffectEvent, useState } from 'react';

import type { ChannelState, ChatChannel } from '@/platform/chat/client';
import { showSnackbar } from '@/state/snackbar';

import { jumpTarget } from './jumpTarget';
import { PAGE } from './open';
import { indexOfMessage, type Row } from './rows';

const MARK_TIME = 2000;

/** Where a message lands after a jump, as a fraction of the list's height from the top. */
export const JUMP_POSITION = 0.3;

/** A position at a message or, without `messageId`, at the newest. A new `key` remounts the list. */
type Place = { key: number; messageId?: string };

const holds = ({ messages, atNewest }: ChannelState, { messageId }: Place) =>
  messageId ? messages.some(({ id }) => id === messageId) : atNewest;

type Options = {
  channel: ChatChannel;
  state: ChannelState;
  rows: Row[];
  list: RefObject<LegendListRef | null>;
  openAt?: string;
};

/** The list's initial position and jumps to messages. The list doesn't move until the target has loaded. */
export function usePlace({ channel, state, rows, list, openAt }: Options) {
  // `index`: the row that the list opened at; negative for the end.
  const [place, setPlace] = useState<{ key: number; index: number }>();
  const [wanted, setWanted] = useState<Place | undefined>({ key: 0, messageId: openAt });
  const [hasFailed, setHasFailed] = useState(false);
  const [mark, setMark] = useState<{ id: string }>();

  if (wanted && holds(state, wanted)) {
    const { key, messageId } = wanted;
    setPlace({ key, index: messageId ? indexOfMessage(rows, state.messages, messageId) : -1 });
    setWanted(undefined);
    setMark(messageId ? { id: messageId } : undefined);
  }

  function want(messageId?: string) {
    setHasFailed(false);
    setWanted({ key: (place?.key ?? 0) + 1, messageId });
  }

  const giveUp = useEffectEvent(({ messageId }: Place) => {
    if (messageId) showSnackbar("This message can't be shown. Please try later!");
    else if (place) showSnackbar("The newest messages can't be shown. Please try later!");
    if (!place && messageId) return want();
    setWanted(undefined);
    setHasFailed(!place);
  });
  useEffect(() => {
    if (!wanted) return;
    let counts = true;
    void channel
      .loadMessages({ limit: PAGE, around: wanted.messageId })
      .catch(() => {})
      .then(() => counts && !holds(channel.state, wanted) && giveUp(wanted));
    return () => {
      counts = false;
    };
  }, [channel, wanted]);

  useEffect(() => {
    if (!mark) return;
    const timer = setTimeout(setMark, MARK_TIME, undefined);
    return () => clearTimeout(timer);
  }, [mark]);

  /** `glides`: the list is visible, so animate the scroll if the message is nearby. */
  const takeTarget = useEffectEvent((glides: boolean) => {
    const { channelID, messageId } = jumpTarget.get() ?? {};
    if (channelID !== channel.id || !messageId) return;
    jumpTarget.set(undefined);
    const { indexByKey, start = 0 } = list.current?.getState() ?? {};
    const distance = Math.abs((indexByKey?.(messageId) ?? Infinity) - start);
    if (!glides || distance > PAGE) return want(messageId);
    setWanted(undefined);
    setMark({ id: messageId });
    void list.current?.scrollToKey({ key: messageId, viewPosition: JUMP_POSITION, animated: true });
  });
  const navigation = useNavigation();
  // Pressing a quote in the search results sets the jump target before this list mounts.
  useEffect(() => {
    const frame = requestAnimationFrame(() => takeTarget(false));
    return () => cancelAnimationFrame(frame);
  }, []);
  useEffect(() => navigation.addListener('focus', () => takeTarget(false)), [navigation]);
  useEffect(() => jumpTarget.subscribe(() => navigation.isFocused() && takeTarget(true)), [navigation]);

  return { place, isMoving: !!wanted, hasFailed, marked: mark?.id, openAtNewest: () => want() };
}
