import type { ChatChannel } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';
import { useAppSelector } from '@/state/store';

import { nameOrSomeone, useOtherMember } from '../otherMember';
import { previewOf, timeText } from './rowTexts';

/** A chat row's data. Subscribes to that chat only, so a new message re-renders one row. */
export function useRow(chat: ChatChannel) {
  const viewerId = useAppSelector(({ communityMetadata }) => communityMetadata.userId);
  const data = useChannel(chat, ({ data }) => data);
  const message = useChannel(chat, ({ state }) => state.lastMessage);
  const unread = useChannel(chat, ({ state }) => state.unread);
  const other = useOtherMember(chat);
  const isOwn = message?.type === 'regular' && !message.systembroadcastmessage && message.user.id === viewerId;
  return {
    other,
    unread,
    title: data?.name || nameOrSomeone(other),
    picture: data?.image || other?.image,
    /** Its initial is shown if there is no picture; a space renders an empty circle. */
    pictureName: chat.type === 'messaging' ? nameOrSomeone(other) : data?.name || ' ',
    isVerified: !!(data?.name ? data.verified : other?.verified),
    isPaid: !!(data?.c_paid_flag || other?.c_paid_flag),
    preview: previewOf(message, chat.type, viewerId),
    time: timeText(message?.created_at),
    ownMessage: isOwn ? message : undefined,
  };
}
