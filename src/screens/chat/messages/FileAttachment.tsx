import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { convertToTimeFormat } from '@/lib/format/words';
import type { Attachment } from '@/platform/chat/client';

import { PlayControl, Track, useAttachedSound } from '../voice/soundParts';
import { fileDetailsOf } from './drawing';
import { openPage } from './openPage';
import { FRAME, RowButton, useRow } from './row';

type Props = { attachment: Attachment };

function SoundFile({ attachment }: Props) {
  const { title, duration } = attachment;
  const sound = useAttachedSound(attachment, duration);
  const seconds = sound.position || duration;
  return (
    <View style={styles.card}>
      <PlayControl sound={sound} name={title || 'sound'} size={44} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.title}>
          {title || 'Audio'}
        </Text>
        <Track progress={sound.progress} />
        <Text style={styles.details}>{seconds ? convertToTimeFormat(seconds) : fileDetailsOf(attachment)}</Text>
      </View>
    </View>
  );
}

function Document({ attachment }: Props) {
  const { theme } = useRow();
  const title = attachment.title || 'File';
  return (
    <RowButton aria-label={`Open ${title}`} onPress={() => openPage(attachment.asset_url)} style={styles.card}>
      <View style={[styles.icon, { backgroundColor: theme.accent }]}>
        <Ionicons name="document-text" size={22} color={palette.pureWhite} />
      </View>
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Text style={styles.details}>{fileDetailsOf(attachment)}</Text>
      </View>
    </RowButton>
  );
}

/** Audio plays inline; any other file opens on press. */
export function FileAttachment({ attachment }: Props) {
  const { theme } = useRow();
  return (
    <View style={{ width: theme.bubbleWidth - 2 * FRAME }}>
      {attachment.type === 'audio' ? <SoundFile attachment={attachment} /> : <Document attachment={attachment} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 8,
    borderRadius: 12,
    backgroundColor: palette.chatCardShade,
  },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  words: { flex: 1, gap: 4 },
  title: { ...fontStyles.CircularStdMedium, fontSize: 14, lineHeight: 18, color: palette.textBlack },
  details: { fontSize: 12, fontVariant: ['tabular-nums'], color: palette.grayLight },
});
