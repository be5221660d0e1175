import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import { GradientButton } from '@/components/buttons/GradientButton';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { FormScroll } from '@/components/forms/FormScroll';
import { useForm } from '@/components/forms/useForm';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { showErrorToast, showToast } from '@/components/messages/toast';
import { useOnBlur } from '@/components/useOnBlur';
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

async function create(draft: Draft) {
  const { spaces, activeSpace } = store.getState().spaces;
  const reply = await communityApi.createTestimonial(requestOf(draft, spaces ? activeSpace?.space_id : null));
  if (reply?.message !== 'success') throw new Error('The response reports no success');
}

export default function TestimonialForm() {
  const form = useForm({
    subject: 'Testimonial',
    id: undefined,
    load: () => emptyDraft,
    check: problemOf,
    send: create,
    done: () => 'Testimonial sent for review.',
    otherwise: 'Failed to create testimonial',
    showError: showErrorToast,
  });
  const { values: draft, change, pick, at, isBusy } = form;
  const [isTooShort, setIsTooShort] = useState(false);
  const [isPreviewing, setIsPreviewing] = useState(false);
  useOnBlur(() => setIsPreviewing(false));

  const rules = formats[draft.format];
  const kind = rules.media?.kind ?? 'Image';
  const mediaUpload = useMediaUpload(kind);
  const pictureUpload = useMediaUpload('Image');

  function uploaded(changes: Partial<Draft>, message: string) {
    change(changes);
    showToast(message, '', 'success');
  }

  function changeFormat(format: Format) {
    Keyboard.dismiss();
    mediaUpload.cancel();
    change((current) => withFormat(current, format));
  }

  function removePicture() {
    pictureUpload.cancel();
    change({ profile_pic: '' });
  }

  function send() {
    setIsTooShort(problemOf(draft)?.field === 'text');
    form.save();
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
            most={NAME_LIMIT}
            innerRef={at('name')}
            {...pick('name')}
          />
          <CountedField
            title="Enter Designation"
            placeholder="Enter Title"
            count={draft.designation.trim().length}
            most={NAME_LIMIT}
            {...pick('designation')}
          />
          {rules.text && (
            <CountedField
              title="Testimonial Text"
              placeholder="Enter Text"
              multiline
              error={isTooShort && draft.text.length < rules.text.least}
              most={rules.text.most}
              innerRef={at('text')}
              {...pick('text')}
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
            <TestimonialRating {...pick('rating')} />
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
