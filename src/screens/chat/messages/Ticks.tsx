import Ionicons from '@expo/vector-icons/Ionicons';

import { palette } from '@/config/palette';
import type { ChatChannel, Message } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';

import { isReadByOthers } from './drawing';

const icons = { Sending: 'time-outline', Sent: 'checkmark', Read: 'checkmark-done' } as const;

type Props = { channel: ChatChannel; message: Message; color?: string; readColor?: string };

/** Status of an own message: a clock while sending, one tick when sent, two when another member has read it. */
export function Ticks({ channel, message, color = palette.lightBlack, readColor = palette.chatLink }: Props) {
  const isRead = useChannel(channel, ({ state }) => isReadByOthers(state.read, message));
  const step = message.status !== 'received' ? 'Sending' : isRead ? 'Read' : 'Sent';
  return (
    <Ionicons role="img" aria-label={step} name={icons[step]} size={14} color={step === 'Read' ? readColor : color} />
  );
}
