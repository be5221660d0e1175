import { kinds } from '@/features/chats/kinds';
import type { ScreenProps } from '@/navigation/params';

import { ChatSettings } from './ChatSettings';

export default function GroupChatSettings({ route: { params } }: ScreenProps<'GroupChatSettings'>) {
  return <ChatSettings kind={kinds.group} params={params} />;
}
