import type { ScreenProps } from '@/state/navigation/params';

import { kinds } from '../kinds';
import { ChatSettings } from './ChatSettings';

export default function GroupChatSettings({ route: { params } }: ScreenProps<'GroupChatSettings'>) {
  return <ChatSettings kind={kinds.group} params={params} />;
}
