import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';

import { accountApi, asPromise, requireRecord } from '@/api';
import { FormScreen } from '@/components/forms/FormScreen';
import { useLeaveQuestion } from '@/components/forms/LeaveGuard';
import { useForm } from '@/components/forms/useForm';
import { offeringTypes } from '@/config/app';
import { palette } from '@/config/palette';
import { ActionButton } from '@/features/selling/ActionButton';
import { packageStep } from '@/features/selling/nextStep';
import { target } from '@/navigation/rootNavigation';
import { openKeptTexts } from '@/state/keptTexts';

import { validateCourse } from './checks';
import { CourseFields } from './CourseFields';
import { type CourseForm, createBody, emptyForm, fromDraft, toDraft } from './courseForm';
import { LeaveDialog } from './LeaveDialog';

const DRAFT = 'courseDraft';

/** A course that is being created isn't offered again as a draft. */
let isCreating = false;

/** Each community has its own. */
function openDraft() {
  const { all, keep } = openKeptTexts();
  return {
    text: (!isCreating && (all().get(DRAFT) as string | undefined)) || '',
    save: (form: CourseForm) => keep(DRAFT, toDraft(form)),
    remove: () => keep(DRAFT, undefined),
  };
}

export default function AddNewCourse() {
  const [draft] = useState(openDraft);

  async function createCourse(values: CourseForm) {
    draft.save(values);
    isCreating = true;
    try {
      const reply = requireRecord(await asPromise(accountApi.createCourseV2, createBody(values)), 'courseId');
      draft.remove();
      return reply;
    } finally {
      isCreating = false;
    }
  }

  const form = useForm({
    subject: 'Course',
    id: undefined,
    load: () => (draft.text ? fromDraft(draft.text) : emptyForm),
    check: (values) => validateCourse(values, true),
    send: createCourse,
    done({ courseId, is_redirection_needed_on_package_crud_page }) {
      const packages = packageStep(is_redirection_needed_on_package_crud_page, {
        offeringType: offeringTypes.COURSE,
        offeringId: courseId!,
        msg: 'Course Created Successfully',
      });
      return {
        message: 'New course created Successfully',
        next: packages ?? target('CoursePreview', { _id: courseId }),
      };
    },
  });
  const { values, isBusy } = form;
  const [isRestored, setIsRestored] = useState(!!draft.text);
  const question = useLeaveQuestion();

  // Saved in an effect, so that the draft includes the change that asked for it.
  const [draftRequests, setDraftRequests] = useState(0);
  const saveLatest = useEffectEvent(() => isBusy || draft.save(values));
  useEffect(() => {
    if (draftRequests) saveLatest();
  }, [draftRequests]);

  /** Keeps the typed language and the reward, which are no part of the draft. */
  function resetDraft() {
    form.restart({ ...emptyForm, otherLanguage: values.otherLanguage });
    form.change({ reward: values.reward });
    setIsRestored(false);
    draft.remove();
  }

  return (
    <FormScreen title="New Course" form={form}>
      <CourseFields
        isNew
        form={form}
        onSettled={() => setDraftRequests((count) => count + 1)}
        action={
          isRestored && (
            <View>
              <ActionButton icon="refresh" label="Reset" color={palette.danger} onPress={resetDraft} />
            </View>
          )
        }
      />
      {question && (
        <LeaveDialog
          onStay={question.stay}
          onDiscard={() => {
            draft.remove();
            question.leave();
          }}
          onKeep={() => {
            draft.save(values);
            question.leave();
          }}
        />
      )}
    </FormScreen>
  );
}
