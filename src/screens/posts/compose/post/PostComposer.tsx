import { useEffect, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import type { Activity } from '@/api/records';
import { RecordingDialog } from '@/components/audio/RecordingDialog';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { bareField } from '@/components/forms/bareField';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { useUnsaved } from '@/components/forms/guard';
import { useForm } from '@/components/forms/useForm';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { AddingFiles } from '@/components/pictures/AddingFiles';
import { useWording } from '@/components/text/wording';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { ProfileView } from '@/features/publishing/ProfileView';
import { useFeedChoice } from '@/features/publishing/useFeedChoice';
import { postOf } from '@/state/community/localChanges';
import { WENT_WRONG } from '@/state/community/requests';

import { TagButton } from '../TagButton';
import { showUpdate, useComposer } from '../useComposer';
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
  const takesFiles = !isLocked(edited);
  const wording = useWording();
  const composer = useComposer(edited);
  const form = useForm({
    subject: 'Post',
    id: edited?.activity_id,
    load: () => ({ ...composer.load(), text: edited?.caption ?? '', files: keptOf(edited) }),
    check: edited ? undefined : composer.check,
    send(values) {
      const { spaces, ...place } = composer.targetOf(values);
      const activity = postDraft(values);
      if (!edited) return postOf(composer.call('createPost')({ ...place, spaces, activity }));
      // An update doesn't change which feeds a post is in.
      const update = { community_type: composer.community.communityType, activity: updateOf(edited, activity) };
      return postOf(composer.call('updatePost')({ ...place, ...update }));
    },
    done(post, values) {
      if (!edited) return composer.published('Post', post, values);
      showUpdate(post);
      return 'Post updated successfully';
    },
    otherwise: WENT_WRONG,
  });
  const { values, isBusy } = form;
  const { text, files } = values;
  const { innerRef, ...field } = form.bind('text');
  const feeds = useFeedChoice(form.pick('spaces'));
  const [attachments] = useState(() =>
    createAttachments(mode, { get: () => form.latest().files, set: (list) => form.change({ files: list }) }),
  );
  useEffect(() => attachments.open(), [attachments]);
  useEffect(() => attachments.uploadAll(), [attachments, files]);
  const [showsSheet, setShowsSheet] = useState(takesFiles && TOOLS.some(({ kind }) => canAdd(kind, files)));
  // `visible` is separate so that the text stays during the dialog's fade-out.
  const [notice, setNotice] = useState({ visible: false, text: '' });
  const alert = (message: string) => setNotice({ visible: true, text: message });

  function write() {
    setShowsSheet(false);
    form.focus('text');
  }
  const place = `post/${composer.community.community_id}/${edited?.activity_id ?? ''}`;
  const pickers = usePickers({ place, mode, attachments, alert, onPicked: write });
  const { recorder } = pickers;
  useUnsaved(recorder.isRecording && 'edited');

  function goPost() {
    const activity = postDraft(values);
    if (takesFiles && isBlank(activity)) return edited && alert('Please add text or add media');
    if (hasTooManyPhotos(activity)) return alert('Max images upload limit is 25');
    form.save();
  }

  return (
    <View style={styles.fill}>
      <CommunityScreenHeader
        title={mode.title}
        titleLeft
        showLoader={isBusy}
        showCustomButton={!isBusy}
        customButtonText={mode.button}
        disabledCustomButton={pickers.isPicking || waitsForFiles(files) || (!edited && !text && !files.length)}
        onClickCustomButton={goPost}
      />
      <DisabledWhile when={isBusy}>
        <View style={styles.author}>
          <ProfileView feeds={edited ? undefined : feeds}>
            <TagButton {...form.pick('tags')} disabled={isBusy} onClosed={write} />
          </ProfileView>
        </View>
        <TextInput
          ref={innerRef}
          accessibilityLabel="Text of the post"
          placeholder={wording('What would you like to share today?')}
          placeholderTextColor={palette.hint}
          cursorColor={themeColors.primary_color}
          {...field}
          onFocus={() => setShowsSheet(false)}
          readOnly={isBusy}
          multiline
          style={styles.text}
        />
        <BelowSnackbar style={styles.foot}>
          <Previews files={files} attachments={attachments} />
          {pickers.waitsForFiles && <AddingFiles />}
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
