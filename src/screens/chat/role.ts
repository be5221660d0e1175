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
