import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import type { ComponentProps } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { bareField } from '@/components/forms/bareField';
import { useForm } from '@/components/forms/useForm';
import { showToast } from '@/components/messages/toast';
import { useFocusWhenOpen } from '@/components/overlays/useFocusWhenOpen';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { AuthorName } from '@/features/people/AuthorName';
import { fullName } from '@/lib/format/words';
import { isIoS } from '@/platform/os';
import { useAuthor } from '@/state/community/author';
import { addOwnPost, postOf } from '@/state/community/localChanges';
import { spaceApi, WENT_WRONG } from '@/state/community/requests';
import { useAppSelector } from '@/state/store';

import { hashtagsOf, NO_MEDIA } from '../compose/drafts';
import type { PostSheetProps } from './openSheet';

const PROMPT = 'Say something about this...';

/** Form for re-sharing a post to the feed with a note above it. */
export function ReShare({ post, place }: PostSheetProps) {
  const { fn, pic } = useAppSelector(({ communityMetadata }) => communityMetadata.userDetails) ?? {};
  const author = useAuthor();
  const wording = useWording();
  const field = useFocusWhenOpen();
  const form = useForm({
    subject: 'Re-share',
    id: undefined,
    about: post.activity_id,
    load: () => ({ note: '' }),
    send: ({ note }) =>
      postOf(
        spaceApi('reSharePost')({
          ...place,
          user_type: 'ALL',
          activity_id: post.activity_id,
          activity: {
            activity_type: 'POST',
            attachment_type: 'TEXT',
            caption: note,
            hashtags: hashtagsOf(note),
            media: NO_MEDIA,
          },
        }),
      ),
    done(shared) {
      addOwnPost(shared);
      return 'Post re-shared successfully';
    },
    otherwise: WENT_WRONG,
    // The sheet would cover a snackbar.
    showError: (text) => showToast(text, '', 'danger', {}, 3500),
  });
  const { isBusy } = form;
  const { note } = form.values;

  return (
    <View style={styles.block}>
      <View style={styles.sharer}>
        <Avatar uri={pic} name={fn} size={28} />
        <AuthorName name={fullName(author)} />
      </View>
      <BottomSheetTextInput
        ref={field as ComponentProps<typeof BottomSheetTextInput>['ref']}
        multiline
        accessibilityLabel={PROMPT}
        placeholder={wording(PROMPT)}
        placeholderTextColor="#6B5F82"
        cursorColor={themeColors.primary_color}
        readOnly={isBusy}
        value={note}
        onChangeText={(text) => form.change({ note: text })}
        style={styles.note}
      />
      <View style={styles.end}>
        {isBusy ? (
          <ActivityIndicator accessibilityLabel="Sharing" color={themeColors.primary_color} style={styles.spinner} />
        ) : (
          <Pressable
            accessibilityRole="button"
            disabled={!note}
            onPress={form.save}
            style={({ pressed }) => [styles.button, (pressed || !note) && styles.faint]}
          >
            <Text style={styles.label}>Share Now</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12, padding: 16, paddingTop: 8, borderBottomWidth: 1, borderColor: palette.seperator },
  sharer: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  note: {
    ...bareField,
    minHeight: isIoS ? 150 : 96,
    maxHeight: isIoS ? 250 : 200,
    fontSize: isIoS ? 16 : 14,
    textAlignVertical: 'top',
    color: palette.textBlack,
  },
  end: { minHeight: 44, flexDirection: 'row', justifyContent: 'flex-end' },
  spinner: { marginHorizontal: 48 },
  button: {
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 8,
    backgroundColor: themeColors.primary_color,
  },
  faint: { opacity: 0.5 },
  label: { ...fontStyles.CircularStdMedium, fontSize: 16, color: palette.pureWhite },
});
