import { kinds } from '@/features/chats/kinds';
import type { ScreenProps } from '@/navigation/params';

import { ChatSettings } from './ChatSettings';

export default function ChannelChatSettings({ route: { params } }: ScreenProps<'ChannelChatSettings'>) {
  return <ChatSettings kind={kinds.channel} params={params} />;
}
