import type { ScreenProps } from '@/state/navigation/params';

import { kinds } from '../kinds';
import { ChatSettings } from './ChatSettings';

export default function ChannelChatSettings({ route: { params } }: ScreenProps<'ChannelChatSettings'>) {
  return <ChatSettings kind={kinds.channel} params={params} />;
}
