import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import { RecordingDialog } from '@/components/audio/RecordingDialog';
import { useVoiceRecorder, type VoiceNote } from '@/components/audio/useVoiceRecorder';
import type { ChatChannel } from '@/platform/chat/client';

import { keepVoiceMessage, sendVoiceMessage, voiceAttachment } from './voiceMessage';

type Props = {
  channel: ChatChannel;
  /** Changing this number starts a new recording. */
  take: number;
  onFailed: () => void;
};

/** Records and sends on stop. A recording interrupted by another screen is kept in the chat as unsent. */
export default function Recorder({ channel, take, onFailed }: Props) {
  const navigation = useNavigation();
  // What was recorded before the app went to the background. The panel stays open for it.
  const interrupted = useRef<VoiceNote>(undefined);
  const [interruptedAt, setInterruptedAt] = useState<number>();

  const { isRecording, seconds, start, stop } = useVoiceRecorder({
    onFailed,
    onRecorded(note, ending) {
      if (ending === 'finished') return sendVoiceMessage(channel, voiceAttachment(note));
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
