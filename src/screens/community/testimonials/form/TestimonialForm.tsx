import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { communityApi, errorMessage } from '@/api';
import { GradientButton } from '@/components/buttons/GradientButton';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { useFormState } from '@/components/forms/edits';
import { FormScroll } from '@/components/forms/FormScroll';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { showErrorToast, showToast } from '@/components/messages/toast';
import { useRequest } from '@/components/query/useRequest';
import { useOnBlur } from '@/components/useOnBlur';
import { useWhenFocused } from '@/components/useWhenFocused';
import { goBack } from '@/navigation/rootNavigation';
import { store } from '@/state/store';

import {
  type Draft,
  emptyDraft,
  type Format,
  formats,
  isComplete,
  NAME_LIMIT,
  problemOf,
  requestOf,
  withFormat,
} from './draft';
import { CountedField, FormatChoice, Requirement, Section, TestimonialRating } from './fields';
import { MediaArea } from './MediaArea';
import { PreviewTestimonial } from './PreviewTestimonial';
import { ProfilePicture } from './ProfilePicture';
import { useMediaUpload } from './useMediaUpload';

const FAILED = 'Failed to create testimonial';

/** Returns an error message, or undefined on success. */
function create(draft: Draft) {
  const { spaces, activeSpace } = store.getState().spaces;
  return communityApi.createTestimonial(requestOf(draft, spaces ? activeSpace?.space_id : null)).then(
    (reply) => (reply?.message === 'success' ? undefined : FAILED),
    (reason: unknown) => errorMessage(reason, FAILED),
  );
}

export default function TestimonialForm() {
  const [draft, setDraft] = useFormState(emptyDraft);
  const [isTooShort, setIsTooShort] = useState(false);
  const [isPreviewing, setIsPreviewing] = useState(false);
  const [isSending, run] = useRequest(showErrorToast);
  const [isLeaving, whenFocused] = useWhenFocused();
  useOnBlur(() => setIsPreviewing(false));

  const rules = formats[draft.format];
  const kind = rules.media?.kind ?? 'Image';
  const mediaUpload = useMediaUpload(kind);
  const pictureUpload = useMediaUpload('Image');
  const isBusy = isSending || isLeaving;

  const change = (changes: Partial<Draft>) => setDraft((current) => ({ ...current, ...changes }));

  function uploaded(changes: Partial<Draft>, message: string) {
    change(changes);
    showToast(message, '', 'success');
  }

  function changeFormat(format: Format) {
    Keyboard.dismiss();
    mediaUpload.cancel();
    setDraft((current) => withFormat(current, format));
  }

  function removePicture() {
    pictureUpload.cancel();
    change({ profile_pic: '' });
  }

  function send() {
    Keyboard.dismiss();
    const problem = problemOf(draft);
    setIsTooShort(problem?.field === 'text');
    if (problem) return showErrorToast(problem.message);
    void run(async () => {
      const failure = await create(draft);
      if (failure) return failure;
      whenFocused(goBack);
      showToast('Testimonial sent for review.', '', 'success');
      return undefined;
    });
  }

  return (
    <View style={styles.fill}>
      <CommunityScreenHeader
        title="Add Testimonials"
        titleLeft
        fromTestimonial
        disabledCustomButton={!isComplete(draft)}
        onClickCustomButton={() => setIsPreviewing(true)}
      />
      <DisabledWhile when={isBusy}>
        <FormScroll>
          <Section title="Select Testimonial Format">
            <FormatChoice value={draft.format} onChange={changeFormat} />
          </Section>
          <Section title="Add Profile Picture">
            <ProfilePicture
              url={draft.profile_pic}
              name={draft.name}
              isUploading={pictureUpload.isUploading}
              onPick={() => pictureUpload.upload(({ url }) => uploaded({ profile_pic: url }, 'Profile Image Updated'))}
              onRemove={removePicture}
            />
          </Section>
          <CountedField
            title="Enter Name"
            placeholder="Enter Name"
            value={draft.name}
            most={NAME_LIMIT}
            onChange={(name) => change({ name })}
          />
          <CountedField
            title="Enter Designation"
            placeholder="Enter Title"
            value={draft.designation}
            count={draft.designation.trim().length}
            most={NAME_LIMIT}
            onChange={(designation) => change({ designation })}
          />
          {rules.text && (
            <CountedField
              title="Testimonial Text"
              placeholder="Enter Text"
              multiline
              error={isTooShort && draft.text.length < rules.text.least}
              value={draft.text}
              most={rules.text.most}
              onChange={(text) => change({ text })}
            >
              <Requirement text={draft.text} least={rules.text.least} />
            </CountedField>
          )}
          {rules.media && (
            <Section title={`Upload ${kind}`}>
              <MediaArea
                {...rules.media}
                isSquare={draft.format === 'Text + Image'}
                media={draft.media}
                isUploading={mediaUpload.isUploading}
                onPick={() => mediaUpload.upload((media) => uploaded({ media }, `Testimonial ${kind} Updated`))}
              />
            </Section>
          )}
          <Section title="Select Rating">
            <TestimonialRating value={draft.rating} onChange={(rating) => change({ rating })} />
          </Section>
          <GradientButton
            label="Create & share testimonial"
            disabled={!isComplete(draft) || mediaUpload.isUploading || pictureUpload.isUploading}
            busy={isBusy}
            onPress={send}
          />
        </FormScroll>
      </DisabledWhile>
      {isPreviewing && <PreviewTestimonial draft={draft} onClose={() => setIsPreviewing(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
