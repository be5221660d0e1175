import { kindOf } from '@/features/chats/kinds';
import { navigate, push } from '@/navigation/rootNavigation';
import type { ChatChannel, ChatUser } from '@/platform/chat/client';

import { nameOrSomeone } from '../otherMember';

/** Opens a chat from the Chats tab. The conversation gets the channel from the client, which already watches it. */
export function openChat({ type, id, data }: ChatChannel, other?: ChatUser) {
  if (type !== 'messaging') {
    const params = { channelID: id, channelType: type, channelName: data?.name, channelImage: data?.image };
    return push(kindOf(type).route, params);
  }
  push('DirectChat', {
    channelID: id,
    userID: other?.id,
    channelName: nameOrSomeone(other),
    channelImage: other?.image,
  });
}

/** Opens a chat in the networking theme. A direct chat is identified by the other member, if there is one. */
export function openInterestChat({ type, id }: ChatChannel, other?: ChatUser) {
  const chat =
    type !== 'messaging' ? { channelID: id, channelType: type } : other ? { userID: other.id } : { channelID: id };
  navigate(kindOf(type).route, { ...chat, isInterestBased: true });
}
