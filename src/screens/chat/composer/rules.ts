import type { Kind } from '@/features/chats/kinds';
import type { ChatChannelData, Rights } from '@/platform/chat/client';

import type { Role } from '../role';

/** In a channel only the creator and moderators may write, whatever rights the chat service grants. */
export function rightsIn({ name }: Kind, { isMember, canModerate }: Role, granted: Rights): Rights {
  if (name === 'channel') {
    return { ...granted, sendMessages: canModerate, sendFiles: canModerate, sendLinks: canModerate };
  }
  return name === 'group' && !isMember ? { ...granted, sendMessages: false } : granted;
}

/** Which shortcuts the empty composer shows beside the microphone. */
export function shortcutsOf(
  { ownsCommunity, isCreator }: Role,
  { id, support_group }: Partial<ChatChannelData>,
  creatorOnlyPollChannelId: string,
) {
  return {
    lockedMessage: ownsCommunity && !support_group,
    poll: ownsCommunity && (id !== creatorOnlyPollChannelId || isCreator),
  };
}
