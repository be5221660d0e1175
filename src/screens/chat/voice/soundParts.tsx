import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { cleanRecorder, currentSound } from '@/components/audio/audioPlayer';
import { useSound } from '@/components/audio/useSound';
import { ProgressBar } from '@/components/ProgressBar';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import type { Attachment } from '@/platform/chat/client';
import { useChatClient } from '@/state/chat/chatHooks';

import { RowButton, useRow } from '../messages/row';

/** The sound's id is the message id plus the attachment index, so playback survives re-renders and remounts. */
export function useAttachedSound(attachment: Attachment, seconds?: number) {
  const { message } = useRow();
  const sound = useSound(`${message.id}/${message.attachments.indexOf(attachment)}`, attachment.asset_url, seconds);
  return { ...sound, isLoading: sound.isLoading || message.status === 'sending' };
}

/** Stops playback when the message is deleted, since its stop button is gone. */
export function useSilenceWhenDeleted() {
  const client = useChatClient();
  useEffect(
    () =>
      client?.on('message.changed', ({ message: { id, type } }) => {
        if (type === 'deleted' && currentSound.get()?.id.startsWith(`${id}/`)) cleanRecorder();
      }).unsubscribe,
    [client],
  );
}

const colorOf = (isOwn: boolean) => (isOwn ? palette.ownControl : themeColors.primary_color);

type Props = { sound: ReturnType<typeof useAttachedSound>; name: string; size: number };

export function PlayControl({ sound: { isLoading, isPlaying, toggle }, name, size }: Props) {
  const { isOwn } = useRow();
  const box = [styles.control, { width: size, height: size }];
  if (isLoading) {
    const color = isOwn ? palette.blackVar : themeColors.primary_color;
    return <ActivityIndicator accessibilityLabel={`Loading ${name}`} size="large" color={color} style={box} />;
  }
  return (
    <RowButton aria-label={`${isPlaying ? 'Pause' : 'Play'} ${name}`} onPress={toggle} style={box}>
      <Ionicons
        name={isPlaying ? 'pause-circle' : 'play-circle'}
        size={size}
        color={colorOf(isOwn)}
        style={{ lineHeight: size }}
      />
    </RowButton>
  );
}

/** `progress` is from 0 to 1. */
export function Track({ progress }: { progress: number }) {
  const { isOwn } = useRow();
  return (
    <ProgressBar label="Played" percent={progress * 100} color={colorOf(isOwn)} trackColor={palette.grayLighter} />
  );
}

const styles = StyleSheet.create({
  control: { alignItems: 'center', justifyContent: 'center' },
});
