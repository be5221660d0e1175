import type { ChannelObj } from '@/navigation/params/chat';
import type { ChatChannelData } from '@/platform/chat/client';

import type { Role } from './role';

/** Converts chat data to the route param that the chat management screens expect. */
export const channelObjOf = (data: ChatChannelData, { isCreator, isModerator, isMember }: Role): ChannelObj => ({
  channelID: data.id,
  source: data.type,
  channelName: data.name,
  channelImage: data.image,
  channelSubscribers: data.member_count,
  channelData: data,
  isAdmin: isCreator,
  isModerator,
  isMember,
});
