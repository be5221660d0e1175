import type { ChatChannel, ChatUser } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';
import { useAppSelector } from '@/state/store';

/** The other member of a direct chat. Undefined if that account was deleted. */
export const otherMember = ({ state }: ChatChannel, viewerId: string | undefined) =>
  Object.values(state.members).findLast(({ user }) => user.id !== viewerId)?.user;

/** Subscribes to the other member's name, picture and presence. Undefined for channels and groups. */
export function useOtherMember(channel: ChatChannel | undefined) {
  const viewerId = useAppSelector(({ communityMetadata }) => communityMetadata.userId);
  return useChannel(channel, (chat) => (chat.type === 'messaging' ? otherMember(chat, viewerId) : undefined));
}

export const nameOrSomeone = (user: ChatUser | undefined) => user?.name?.trim() || 'Someone';
