import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import { RecordingDialog } from '@/components/audio/RecordingDialog';
import { useVoiceRecorder, type VoiceNote } from '@/components/audio/useVoiceRecorder';
import type { ChatChannel } from '@/platform/chat/client';

import { keepVoiceMessage, sendVoiceMessage, voiceAttachment } from './voiceMessage';

type Props = {
  channel: ChatChannel;
  /** Each new number starts a recording. */
  take: number;
  onFailed: () => void;
};

/** Records, and sends what the member has stopped. What another screen has interrupted waits in the chat, unsent. */
export default function Recorder({ channel, take, onFailed }: Props) {
  const navigation = useNavigation();
  // What there was when the app went to the background: the panel stays for it.
  const interrupted = useRef<VoiceNote>(undefined);
  const [interruptedAt, setInterruptedAt] = useState<number>();

  const { isRecording, seconds, start, stop } = useVoiceRecorder({
    onFailed,
    onRecorded(note, ending) {
      if (ending === 'finished') return void sendVoiceMessage(channel, voiceAttachment(note));
      if (ending === 'left' || !navigation.isFocused()) return keepVoiceMessage(channel, voiceAttachment(note));
      interrupted.current = note;
      setInterruptedAt(note.seconds);
    },
  });

  const begin = useEffectEvent(start);
  useEffect(() => void begin(), [take]);

  const handOver = useCallback(
    (to: typeof keepVoiceMessage) => {
      if (interrupted.current) to(channel, voiceAttachment(interrupted.current));
      interrupted.current = undefined;
      setInterruptedAt(undefined);
    },
    [channel],
  );
  useFocusEffect(useCallback(() => () => handOver(keepVoiceMessage), [handOver]));

  return (
    <RecordingDialog
      visible={isRecording || interruptedAt !== undefined}
      seconds={interruptedAt ?? seconds}
      onStop={() => (interrupted.current ? handOver(sendVoiceMessage) : stop())}
    />
  );
}
