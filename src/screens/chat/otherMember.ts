import type { ChatChannel, ChatUser } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';
import { useAppSelector } from '@/state/store';

/** Whom the viewer talks to in a direct chat; nobody once that account is gone. */
export const otherMember = ({ state }: ChatChannel, viewerId: string | undefined) =>
  Object.values(state.members).findLast(({ user }) => user.id !== viewerId)?.user;

/** Follows their name, picture and presence. Channels and groups have no other member. */
export function useOtherMember(channel: ChatChannel | undefined) {
  const viewerId = useAppSelector(({ communityMetadata }) => communityMetadata.userId);
  return useChannel(channel, (chat) => (chat.type === 'messaging' ? otherMember(chat, viewerId) : undefined));
}

export const nameOrSomeone = (user: ChatUser | undefined) => user?.name?.trim() || 'Someone';
