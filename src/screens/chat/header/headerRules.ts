import { countText } from '@/features/chats/countText';
import { isPaidType } from '@/features/chats/kinds';
import { timeAgo } from '@/lib/format/timeAgo';
import type { ChatChannelData, ChatChannelType, ChatUser } from '@/platform/chat/client';

import type { Role } from '../role';

export function subscribersText(data: Partial<ChatChannelData> | undefined, { isCreator }: Pick<Role, 'isCreator'>) {
  if (!data || data.support_group) return '';
  const seesCount = (isCreator && !data.admin_no_show_count) || data.c_view_privacy !== 'Private';
  return seesCount ? countText(data.member_count) : '';
}

/** Empty until the block status is known. */
export function presenceText(user: ChatUser | undefined, isBlocked: boolean | undefined, now: number) {
  if (isBlocked === undefined) return '';
  if (isBlocked) return 'User is blocked by you';
  if (user?.online) return 'Online';
  return user?.last_active ? `Last seen ${timeAgo(user.last_active, now)}` : '';
}

type Facts = { type: ChatChannelType; data?: Partial<ChatChannelData>; role: Role; isMuted: boolean };

/** The visible entries, in menu order. On the paywall there is no `data` and no search. */
export function menuEntries({ type, data, role, isMuted }: Facts) {
  const { isMember, isCreator, canModerate, ownsCommunity } = role;
  const hasJoined = isMember && !isCreator;
  const shown = {
    subscription: hasJoined && isPaidType(type),
    mute: isMember && !isMuted,
    unmute: isMember && isMuted,
    settings: isMember && !data?.support_group,
    share: !data?.support_group && (data?.c_view === 'Public' || canModerate),
    search: !!data,
    deleteMessages: ownsCommunity,
    deleteChat: ownsCommunity,
    leave: hasJoined && !isPaidType(type),
  };
  return (Object.keys(shown) as (keyof typeof shown)[]).filter((entry) => shown[entry]);
}

export type MenuEntry = ReturnType<typeof menuEntries>[number];
