import Ionicons from '@expo/vector-icons/Ionicons';
import { useRef } from 'react';
import { Pressable, ScrollView, type ScrollViewInstance, StyleSheet, Text, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { RemoveMark } from '@/components/buttons/RemoveButton';
import { Image } from '@/components/pictures/Image';
import { ProgressBar } from '@/components/ProgressBar';
import { Announced } from '@/components/text/Announced';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { useMessageInputContext } from './MessageInputProvider';
import { typeOf, type Upload } from './uploads';

const icons = { audio: 'musical-notes', video: 'videocam', file: 'document-text' } as const;

type ActionProps = { label: string; name: string; onPress: () => void };

const Action = ({ label, name, onPress }: ActionProps) => (
  <Pressable
    role="button"
    aria-label={`${label} ${name}`}
    onPress={onPress}
    style={({ pressed }) => [styles.action, pressed && styles.pressed]}
  >
    <Text style={styles.actionLabel}>{label}</Text>
  </Pressable>
);

function Entry({ upload }: { upload: Upload }) {
  const { retryUpload, removeUpload } = useMessageInputContext();
  const { state, progress, file } = upload;
  const { name, uri } = file;
  const type = typeOf(upload);
  const problem = state === 'UPLOAD_FAILED' ? 'Upload failed' : state === 'NOT_SUPPORTED' ? 'Not supported' : '';
  const percent = Math.round(progress * 100);
  const remove = () => removeUpload(upload);

  return (
    <View testID="upload" style={[styles.entry, !!problem && styles.failed]}>
      {type === 'image' ? (
        <Image source={{ uri }} accessibilityLabel={name} style={styles.picture} />
      ) : (
        <Ionicons name={icons[type]} size={28} color={themeColors.primary_color} style={styles.icon} />
      )}
      {problem ? (
        <View style={styles.trouble}>
          <Text numberOfLines={1} style={[styles.name, styles.inset]}>
            {name}
          </Text>
          <Announced style={[styles.problem, styles.inset]}>{problem}</Announced>
          <View style={styles.actions}>
            {state === 'UPLOAD_FAILED' && <Action label="Retry" name={name} onPress={() => retryUpload(upload)} />}
            <Action label="Remove" name={name} onPress={remove} />
          </View>
        </View>
      ) : (
        <>
          {type !== 'image' && (
            <Text numberOfLines={2} style={[styles.name, styles.beside]}>
              {name}
            </Text>
          )}
          {state === 'UPLOADING' && (
            <View role="progressbar" aria-label={`Uploading ${name}`} aria-valuenow={percent} style={styles.veil}>
              <ProgressBar percent={Math.max(8, percent)} trackColor={palette.pureWhite} />
            </View>
          )}
          <IconButton
            icon={<RemoveMark color={palette.blackVarient} />}
            label={`Remove ${name}`}
            onPress={remove}
            style={styles.remove}
          />
        </>
      )}
    </View>
  );
}

/** Previews of the draft's pictures and files. */
export function UploadStrip() {
  const { uploads } = useMessageInputContext();
  const strip = useRef<ScrollViewInstance>(null);
  const shown = useRef(0);

  function showAdded() {
    if (uploads.length > shown.current) strip.current?.scrollToEnd();
    shown.current = uploads.length;
  }

  return (
    <ScrollView
      ref={strip}
      horizontal
      keyboardShouldPersistTaps="always"
      showsHorizontalScrollIndicator={false}
      onContentSizeChange={showAdded}
      contentContainerStyle={styles.strip}
    >
      {uploads.map((upload) => (
        <Entry key={upload.id} upload={upload} />
      ))}
    </ScrollView>
  );
}

const SIDE = 84;

const styles = StyleSheet.create({
  strip: { gap: 8, paddingHorizontal: 12, paddingTop: 12 },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: SIDE,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: palette.blueBackground,
  },
  failed: { backgroundColor: `${palette.danger}14` },
  picture: { width: SIDE, alignSelf: 'stretch' },
  icon: { marginLeft: 12 },
  name: { fontSize: 13, lineHeight: 17, color: palette.textBlack },
  beside: { width: 96, marginLeft: 8, marginRight: 32 },
  trouble: { width: 144, paddingTop: 6 },
  inset: { paddingHorizontal: 8 },
  problem: { fontSize: 12, lineHeight: 17, color: palette.danger },
  actions: { flexDirection: 'row' },
  action: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 8 },
  pressed: { opacity: 0.6 },
  actionLabel: { ...fontStyles.CircularStdMedium, fontSize: 14, color: themeColors.primary_color },
  veil: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', padding: 8, backgroundColor: `${palette.white}66` },
  remove: { position: 'absolute', top: 0, right: 0, alignItems: 'flex-end', justifyContent: 'flex-start', padding: 4 },
});
