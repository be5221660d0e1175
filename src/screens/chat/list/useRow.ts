import { useClock } from '@/lib/clock';
import type { ChatChannel } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';
import { useAppSelector } from '@/state/store';

import { nameOrSomeone, useOtherMember } from '../otherMember';
import { useSpeaksForCommunity } from '../role';
import { previewOf, timeText } from './rowTexts';

/** A chat row's data. Subscribes to that chat only, so a new message re-renders one row. */
export function useRow(chat: ChatChannel) {
  const viewerId = useAppSelector(({ communityMetadata }) => communityMetadata.userId);
  const data = useChannel(chat, ({ data }) => data);
  const message = useChannel(chat, ({ state }) => state.lastMessage);
  const unread = useChannel(chat, ({ state }) => state.unread);
  const other = useOtherMember(chat);
  const isOfficial = useSpeaksForCommunity(chat, message?.user.id);
  const time = useClock((now) => timeText(message?.created_at, now));
  const isOwn = message?.type === 'regular' && !message.systembroadcastmessage && message.user.id === viewerId;
  // Whoever opens a direct chat can give it any name, picture and badge.
  const shown = chat.type === 'messaging' ? { ...other, name: nameOrSomeone(other) } : data;
  return {
    other,
    unread,
    title: shown?.name || 'Someone',
    picture: shown?.image,
    /** Its initial is shown if there is no picture; a space renders an empty circle. */
    pictureName: shown?.name || ' ',
    isVerified: !!shown?.verified,
    isPaid: !!shown?.c_paid_flag,
    preview: previewOf(message, { chatType: chat.type, viewerId, isOfficial }),
    time,
    ownMessage: isOwn ? message : undefined,
  };
}
