import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { RecordingDialog } from '@/components/audio/RecordingDialog';
import { Touchable } from '@/components/buttons/Touchable';
import { CustomModal } from '@/components/dialogs/CustomModal';
import { UploadDialog } from '@/components/forms/UploadDialog';
import type { IconName } from '@/components/icons';
import { themeColors } from '@/config/theme';

import { Previews } from './Previews';
import type { Editor } from './useAttachments';

const RECORD = 'Record voice message';

const Tool = ({ icon, ...rest }: ComponentProps<typeof Touchable> & { icon: IconName }) => (
  <Touchable {...rest} style={styles.tool}>
    <Ionicons name={icon} size={24} color={themeColors.primary_color} />
  </Touchable>
);

function Dialogs({ editor: { host, recorder, running, failed } }: { editor: Editor }) {
  if (!useIsFocused()) return null;
  return (
    <>
      <RecordingDialog
        visible={recorder.isRecording}
        seconds={recorder.seconds}
        pulseColor={host.pulseColor}
        onStop={recorder.stop}
        onDismiss={recorder.stop}
        ignoresBackdrop
      />
      <UploadDialog visible={!!running} onCancel={running?.cancel} />
      {failed && (
        <CustomModal
          isVisible
          infoText={failed.text}
          // A stray tap must not discard a recording.
          closeModal={() => {}}
          option1="Cancel"
          onContinue={failed.cancel}
          option2="Try again"
          onDone={failed.retry}
        />
      )}
    </>
  );
}

/** The attachment buttons, previews and dialogs of a form. Its state comes from `useAttachments`. */
export const AttachmentEditor = ({ editor }: { editor: Editor }) => (
  <View style={styles.editor}>
    <View style={styles.tools}>
      <Tool icon={editor.host.imageIcon} label="Add image" onPress={() => editor.pick('image')} />
      <Tool icon="videocam" label="Add video" onPress={() => editor.pick('video')} />
      <Tool icon="document" label="Add file" onPress={() => editor.pick('file')} />
      <Tool
        icon="mic"
        label={RECORD}
        onPress={editor.explainRecording}
        onLongPress={editor.record}
        accessibilityActions={[{ name: 'record', label: RECORD }]}
        onAccessibilityAction={({ nativeEvent }) => nativeEvent.actionName === 'record' && editor.record()}
      />
    </View>
    <Previews editor={editor} />
    <Dialogs editor={editor} />
  </View>
);

const styles = StyleSheet.create({
  editor: { gap: 8, marginTop: 8 },
  tools: { flexDirection: 'row', gap: 8 },
  tool: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: `${themeColors.primary_color}14`,
  },
});
