import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import type { Attachment } from '@/platform/chat/client';

import { FRAME, useRow } from '../messages/row';
import { TimeLine } from '../messages/TimeLine';
import { PlayControl, Track, useAttachedSound } from './soundParts';
import { secondsOf } from './voiceMessage';

const WIDTH = 250;

export function VoiceMessageAttachment({ attachment }: { attachment: Attachment }) {
  const { theme } = useRow();
  const sound = useAttachedSound(attachment, secondsOf(attachment));
  return (
    <View style={[styles.voice, { width: Math.min(WIDTH, theme.bubbleWidth) - 2 * FRAME }]}>
      <PlayControl sound={sound} name="voice message" size={56} />
      <View style={styles.track}>
        <Track progress={sound.progress} />
      </View>
      <Ionicons aria-hidden name="mic" size={18} color={palette.gray} />
      <TimeLine style={styles.time} />
    </View>
  );
}

const styles = StyleSheet.create({
  voice: { minHeight: 75 - 2 * FRAME, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 4 },
  track: { flex: 1 },
  time: { position: 'absolute', end: 0, bottom: 0 },
});
