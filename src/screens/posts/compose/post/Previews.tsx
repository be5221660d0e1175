import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useRef } from 'react';
import { ActivityIndicator, FlatList, type FlatListInstance, Pressable, StyleSheet, Text, View } from 'react-native';

import { cleanRecorder } from '@/components/audio/audioPlayer';
import { CustomAudioPlayer } from '@/components/audio/CustomAudioPlayer';
import { RemoveButton } from '@/components/buttons/RemoveButton';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { isBrowser, isIoS } from '@/platform/os';

import type { Attachment, Attachments } from './attachments';
import { CELL, Thumbnail } from './Thumbnail';

const DOCUMENT = 220;
/** How far the remove button overhangs the corner. */
const OVERHANG = 14;

const documentName = ({ file, media }: Attachment) => file?.name || media?.name || 'Document File';

/** An attachment's name for screen readers. */
const nameOf = (attachment: Attachment, index: number) =>
  ({ image: `photo ${index + 1}`, video: 'the video', audio: 'the voice note', document: documentName(attachment) })[
    attachment.kind
  ];

function Content({ attachment }: { attachment: Attachment }) {
  const { id, kind, file, media } = attachment;
  const uri = file?.uri ?? media?.url;
  if (kind === 'image') return <Thumbnail uri={uri} isVideo={false} />;
  // Only Android can render a thumbnail from a local video file.
  if (kind === 'video') return <Thumbnail uri={file && !isIoS && !isBrowser ? uri : media?.thumbnail_url} isVideo />;
  if (kind === 'audio') {
    return <CustomAudioPlayer id={id} asset_url={uri} audio_length={file?.seconds ?? media?.duration} showTimestamp />;
  }
  return (
    <View style={styles.document}>
      <Ionicons name="document-text" size={28} color={themeColors.primary_color} />
      <Text numberOfLines={2} style={styles.documentName}>
        {documentName(attachment)}
      </Text>
    </View>
  );
}

type CellProps = { attachment: Attachment; index: number; attachments: Attachments };

function Cell({ attachment, index, attachments }: CellProps) {
  const { id, kind, status } = attachment;
  const name = nameOf(attachment, index);
  const isPicture = kind === 'image' || kind === 'video';
  // Whatever the upload status, a voice note stays playable and a document's name readable.
  const state = isPicture ? styles.over : kind === 'audio' ? styles.beside : styles.overIcon;

  function remove() {
    if (kind === 'audio') cleanRecorder();
    attachments.remove(id);
  }

  return (
    <View style={styles.cell}>
      <View style={styles.frame}>
        <View style={kind === 'audio' && styles.fill}>
          <Content attachment={attachment} />
        </View>
        {status === 'uploading' && (
          <View style={[styles.state, state]}>
            <ActivityIndicator accessibilityLabel={`Uploading ${name}`} color={palette.pureWhite} />
          </View>
        )}
        {status === 'failed' && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`Retry ${name}`}
            accessibilityHint="Its upload failed"
            onPress={() => attachments.retry(id)}
            style={({ pressed }) => [
              styles.state,
              state,
              isPicture ? styles.failedPicture : styles.failed,
              pressed && styles.pressed,
            ]}
          >
            <Ionicons name="refresh" size={22} color={palette.pureWhite} />
            <Text style={styles.retry}>Retry</Text>
          </Pressable>
        )}
      </View>
      <RemoveButton label={`Remove ${name}`} color={palette.labelBg} onPress={remove} />
    </View>
  );
}

type Props = { files: Attachment[]; attachments: Attachments };

function Row({ files, attachments }: Props) {
  const row = useRef<FlatListInstance>(null);
  const length = (files[0]?.kind === 'document' ? DOCUMENT : CELL) + OVERHANG;
  // Scroll a failed upload into view, or the post could be sent without it unnoticed.
  const failed = files.findIndex(({ status }) => status === 'failed');
  useEffect(() => {
    if (failed >= 0) row.current?.scrollToOffset({ offset: failed * length });
  }, [failed, length]);

  return (
    <FlatList
      ref={row}
      horizontal
      data={files}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => <Cell attachment={item} index={index} attachments={attachments} />}
      getItemLayout={(_, index) => ({ length, offset: index * length, index })}
      initialNumToRender={5}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.cells}
    />
  );
}

/** Previews of the attachments, in the order they will be posted. */
export function Previews({ files, attachments }: Props) {
  if (!files.length) return null;
  if (files[0]?.kind !== 'audio') return <Row files={files} attachments={attachments} />;
  return (
    <View style={styles.notes}>
      {files.map((note, index) => (
        <Cell key={note.id} attachment={note} index={index} attachments={attachments} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexGrow: 0, flexShrink: 0 },
  cells: { paddingLeft: 16, paddingBottom: 12 },
  notes: { paddingLeft: 16, paddingRight: 2, paddingBottom: 12 },
  cell: { paddingTop: OVERHANG, paddingRight: OVERHANG },
  frame: { flexDirection: 'row', overflow: 'hidden', borderRadius: 8 },
  document: {
    width: DOCUMENT,
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 22,
    paddingLeft: 16,
    paddingRight: 24,
    backgroundColor: palette.itemSep,
  },
  documentName: { flex: 1, fontSize: 14, lineHeight: 18, color: palette.textBlack },
  state: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  over: { position: 'absolute', width: CELL, height: CELL },
  overIcon: { position: 'absolute', top: 0, bottom: 0, width: 58, backgroundColor: palette.grayLight },
  beside: { width: 100, paddingRight: 16, backgroundColor: palette.grayLight },
  failed: { backgroundColor: palette.danger },
  failedPicture: {
    borderWidth: 3,
    borderRadius: 8,
    borderColor: palette.danger,
    backgroundColor: `${palette.danger}99`,
  },
  pressed: { opacity: 0.7 },
  retry: { ...fontStyles.CircularStdMedium, fontSize: 13, color: palette.pureWhite },
});
