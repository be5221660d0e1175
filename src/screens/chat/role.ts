import type { ChatChannel } from '@/platform/chat/client';
import { useChannel, useChatClient } from '@/state/chat/chatHooks';
import { useAppSelector } from '@/state/store';

/** What the viewer is in one chat. */
export type Role = {
  isMember: boolean;
  /** Made this chat, and is in it. */
  isCreator: boolean;
  isModerator: boolean;
  /** Its creator or a moderator. */
  canModerate: boolean;
  /** Whatever they are in this chat. */
  ownsCommunity: boolean;
};

type Facts = { userId?: string; creatorId?: string; channelRole?: string; ownsCommunity: boolean };

const memberRoles = ['channel_owner', 'channel_moderator', 'channel_member'];

/** "channel_owner" alone gives no more than membership. */
export function roleOf({ userId, creatorId, channelRole = '', ownsCommunity }: Facts): Role {
  const isMember = memberRoles.includes(channelRole);
  const isCreator = isMember && !!creatorId && creatorId === userId;
  const isModerator = channelRole === 'channel_moderator';
  return { isMember, isCreator, isModerator, canModerate: isCreator || isModerator, ownsCommunity };
}

export const creatorIdOf = ({ data }: ChatChannel) => data?.created_by?.id ?? data?.created_by_id;

const channelRoleOf = ({ state }: ChatChannel) => state.membership?.channel_role;

export const isMemberOf = (channel: ChatChannel) => memberRoles.includes(channelRoleOf(channel) ?? '');

/** Follows the chat: whoever joins, is promoted or removed has the new role at once. Without a chat, a visitor's. */
export function useRole(channel: ChatChannel | undefined): Role {
  const userId = useChatClient()?.user?.id;
  const creatorId = useChannel(channel, creatorIdOf);
  const channelRole = useChannel(channel, channelRoleOf);
  const ownsCommunity = useAppSelector(({ communityMetadata }) => !!communityMetadata.isOwner);
  return roleOf({ userId, creatorId, channelRole, ownsCommunity });
}
