// Chat lookup for screens whose params are a chat's type and id.
import { isPaidChat, isPaidType } from '@/features/chats/kinds';
import type { OfChat } from '@/navigation/params/chat';
import { hiddenOrNot } from '@/platform/chat/common';
import { connectedClient } from '@/state/chat/chatConnection';

import { isMemberOf } from './role';

/** Returns undefined if the chat doesn't exist, or is paid and the viewer isn't a member. */
export async function findChat({ channelID, channelType }: OfChat) {
  const client = await connectedClient();
  const held = client.channel(channelType, channelID);
  const members = isPaidType(channelType) && { members: { $in: [client.user!.id] } };
  const [chat] = held.data ? [held] : await client.queryChannels({ id: channelID, ...hiddenOrNot, ...members });
  if (!chat || isMemberOf(chat) || !isPaidChat(chat.data)) return chat;
  chat.stopWatching().catch(() => {});
  return undefined;
}

/** Like `findChat`, but rejects instead of returning undefined. */
export async function readableChat(params: OfChat | undefined) {
  const chat = params && (await findChat(params));
  if (!chat) throw new Error('There is no such chat');
  return chat;
}
