import type { ChatChannel } from '@/platform/chat/client';
import { useChannel, useChatClient } from '@/state/chat/chatHooks';
import { useAppSelector } from '@/state/store';

/** The viewer's role in one chat. */
export type Role = {
  isMember: boolean;
  /** Created this chat and is a member of it. */
  isCreator: boolean;
  isModerator: boolean;
  /** The chat's creator or a moderator. */
  canModerate: boolean;
  /** Independent of the role in this chat. */
  ownsCommunity: boolean;
};

type Facts = { userId?: string; creatorId?: string; channelRole?: string; ownsCommunity: boolean };

const memberRoles = ['channel_owner', 'channel_moderator', 'channel_member'];

/** "channel_owner" by itself grants only membership. */
export function roleOf({ userId, creatorId, channelRole = '', ownsCommunity }: Facts): Role {
  const isMember = memberRoles.includes(channelRole);
  const isCreator = isMember && !!creatorId && creatorId === userId;
  const isModerator = channelRole === 'channel_moderator';
  return { isMember, isCreator, isModerator, canModerate: isCreator || isModerator, ownsCommunity };
}

export const creatorIdOf = ({ data }: ChatChannel) => data?.created_by?.id ?? data?.created_by_id;

/** The hosted service has further roles, such as "admin" and "guest". */
const teamRoles = ['owner', 'moderator'];

/**
 * True for the community's owner, and for moderators of the chats that the owner created. Any member can create a chat
 * with the service and own it, so the role alone proves nothing.
 */
export const speaksForCommunity = (channel: ChatChannel, userId: string, ownerId: string | null | undefined) =>
  !!ownerId &&
  (userId === ownerId ||
    (creatorIdOf(channel) === ownerId && teamRoles.includes(channel.state.members[userId]?.role ?? '')));

/** False if there is no `userId`. */
export function useSpeaksForCommunity(channel: ChatChannel, userId: string | undefined) {
  const ownerId = useAppSelector(({ community }) => community.created_by);
  return useChannel(channel, (chat) => !!userId && speaksForCommunity(chat, userId, ownerId));
}

const channelRoleOf = ({ state }: ChatChannel) => state.membership?.channel_role;

export const isMemberOf = (channel: ChatChannel) => memberRoles.includes(channelRoleOf(channel) ?? '');

/** The viewer's live role: updates on join, promotion or removal. A non-member's role if there is no channel. */
export function useRole(channel: ChatChannel | undefined): Role {
  const userId = useChatClient()?.user?.id;
  const creatorId = useChannel(channel, creatorIdOf);
  const channelRole = useChannel(channel, channelRoleOf);
  const ownsCommunity = useAppSelector(({ communityMetadata }) => !!communityMetadata.isOwner);
  return roleOf({ userId, creatorId, channelRole, ownsCommunity });
}
