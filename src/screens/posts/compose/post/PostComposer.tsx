import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import type { Activity } from '@/api/records';
import { RecordingDialog } from '@/components/audio/RecordingDialog';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { bareField } from '@/components/forms/bareField';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { useEdit } from '@/components/forms/edits';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { useWording } from '@/components/text/wording';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { ProfileView } from '@/features/publishing/ProfileView';
import { differs } from '@/lib/differs';
import { useSignal } from '@/lib/signal';

import { TagButton } from '../TagButton';
import { useComposer } from '../useComposer';
import { canAdd, createAttachments, keptOf } from './attachments';
import { AttachmentSheet } from './AttachmentSheet';
import { COMPOSING, EDITING } from './modes';
import { hasTooManyPhotos, isBlank, isLocked, postDraft, updateOf, waitsForFiles } from './postDraft';
import { Previews } from './Previews';
import { ToolRow, TOOLS } from './ToolRow';
import { usePickers } from './usePickers';

/** Composer for text plus one kind of attachment. Creates a post, or edits `edited`. */
export function PostComposer({ edited }: { edited?: Activity }) {
  const mode = edited ? EDITING : COMPOSING;
  const caption = edited?.caption ?? '';
  const takesFiles = !isLocked(edited);
  const wording = useWording();
  const composer = useComposer(edited);
  const { isBusy, tags } = composer;
  const field = useRef<TextInput>(null);
  const [text, setText] = useState(caption);
  const [kept] = useState(() => keptOf(edited));
  const [attachments] = useState(() => createAttachments(mode, kept));
  const files = useSignal(attachments.list);
  useEffect(() => attachments.open(), [attachments]);
  const [showsSheet, setShowsSheet] = useState(takesFiles && TOOLS.some(({ kind }) => canAdd(kind, kept)));
  // `visible` is separate so that the text stays during the dialog's fade-out.
  const [notice, setNotice] = useState({ visible: false, text: '' });
  const alert = (message: string) => setNotice({ visible: true, text: message });

  function write() {
    setShowsSheet(false);
    field.current?.focus();
  }
  const pickers = usePickers({ mode, attachments, alert, onPicked: write });
  const { recorder } = pickers;

  function goPost() {
    const activity = postDraft(text, tags, files);
    if (takesFiles && isBlank(activity)) return edited && alert('Please add text or add media');
    if (hasTooManyPhotos(activity)) return alert('Max images upload limit is 25');
    if (!edited) return composer.publish('Post', (target) => composer.call('createPost')({ ...target, activity }));
    const update = { community_type: composer.community.communityType, activity: updateOf(edited, activity) };
    composer.updatePost((target) => composer.call('updatePost')({ ...target, ...update }));
  }

  const hasOtherFiles = files.length !== kept.length || files.some(({ source }) => source !== 'kept');
  const hasOtherTag = !!edited && differs(tags, edited.tags ?? []);
  const isChanged = text !== caption || hasOtherFiles || hasOtherTag || recorder.isRecording;
  useEdit(isChanged);

  return (
    <View style={styles.fill}>
      <CommunityScreenHeader
        title={mode.title}
        titleLeft
        showLoader={isBusy}
        showCustomButton={!isBusy}
        customButtonText={mode.button}
        disabledCustomButton={pickers.isPicking || waitsForFiles(files) || (!edited && !isChanged)}
        onClickCustomButton={goPost}
      />
      <DisabledWhile when={isBusy}>
        <View style={styles.author}>
          <ProfileView feeds={edited ? undefined : composer.feeds}>
            <TagButton composer={composer} onClosed={write} />
          </ProfileView>
        </View>
        <TextInput
          ref={field}
          accessibilityLabel="Text of the post"
          placeholder={wording('What would you like to share today?')}
          placeholderTextColor={palette.hint}
          cursorColor={themeColors.primary_color}
          value={text}
          onChangeText={setText}
          onFocus={() => setShowsSheet(false)}
          readOnly={isBusy}
          multiline
          style={styles.text}
        />
        <BelowSnackbar style={styles.foot}>
          <Previews files={files} attachments={attachments} />
          {takesFiles && <ToolRow files={files} pickers={pickers} />}
          {showsSheet && (
            <AttachmentSheet files={files} pickers={pickers} alert={alert} onClose={() => setShowsSheet(false)} />
          )}
        </BelowSnackbar>
      </DisabledWhile>
      <RecordingDialog
        visible={recorder.isRecording}
        seconds={recorder.seconds}
        onStop={recorder.stop}
        onDismiss={recorder.stop}
      />
      <CustomPortal
        visible={notice.visible}
        hideDialog={() => setNotice({ ...notice, visible: false })}
        mainText={notice.text}
        doneText="OK"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  foot: { flexShrink: 1 },
  author: { paddingHorizontal: 16, paddingTop: 16 },
  text: {
    ...bareField,
    flex: 1,
    minHeight: 56,
    padding: 16,
    paddingTop: 16,
    fontSize: 17,
    lineHeight: 24,
    textAlignVertical: 'top',
    color: palette.textBlack,
  },
});
