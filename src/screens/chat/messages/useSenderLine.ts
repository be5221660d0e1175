import type { ChatUser } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';
import { useAppSelector } from '@/state/store';

import { useConversation } from '../conversation/context';
import { creatorIdOf, useSpeaksForCommunity } from '../role';
import { nameLineOf } from './drawing';

/** The sender's name line in the current chat. Undefined for the viewer. */
export function useSenderLine(sender: ChatUser) {
  const { channel, kind, userId, name: chatName } = useConversation();
  const appName = useAppSelector(({ community }) => community.app_name || community.name);
  const creatorId = useChannel(channel, creatorIdOf);
  const isSupportGroup = useChannel(channel, ({ data }) => !!data?.support_group);
  const isSupportTeam = useSpeaksForCommunity(channel, sender.id) && isSupportGroup;
  const isOwn = sender.id === userId;
  return nameLineOf(sender, { kind: kind.name, isOwn, isSupportTeam, appName, chatName, creatorId });
}
