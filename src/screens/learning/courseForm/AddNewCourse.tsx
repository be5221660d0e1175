import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';

import { accountApi, asPromise, requireRecord } from '@/api';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { useLeaveQuestion } from '@/components/forms/LeaveGuard';
import { useForm } from '@/components/forms/useForm';
import { offeringTypes } from '@/config/app';
import { palette } from '@/config/palette';
import { ActionButton } from '@/features/selling/ActionButton';
import { packageStep } from '@/features/selling/nextStep';
import { target } from '@/navigation/rootNavigation';
import { tokenStorage } from '@/platform/tokenStorage';

import { validateCourse } from './checks';
import { CourseFields } from './CourseFields';
import { type CourseForm, createBody, emptyForm, fromDraft, toDraft } from './courseForm';
import { LeaveDialog } from './LeaveDialog';

const TITLE = 'New Course';
const DRAFT = 'courseDraft';

/** A course that is being created isn't offered again as a draft. */
let isCreating = false;

const readDraft = async () => (!isCreating && (await tokenStorage.fetchToken(DRAFT))) || '';
const saveDraft = (form: CourseForm) => void tokenStorage.setToken(DRAFT, toDraft(form));
const removeDraft = () => tokenStorage.removeToken(DRAFT);

async function createCourse(form: CourseForm) {
  saveDraft(form);
  isCreating = true;
  try {
    const reply = requireRecord(await asPromise(accountApi.createCourseV2, createBody(form)), 'courseId');
    await removeDraft();
    return reply;
  } finally {
    isCreating = false;
  }
}

function NewCourseForm({ draft }: { draft: string }) {
  const form = useForm({
    subject: 'Course',
    id: undefined,
    load: () => (draft ? fromDraft(draft) : emptyForm),
    // The course's draft is kept on its own.
    staysInMemory: true,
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
  const [isRestored, setIsRestored] = useState(!!draft);
  const question = useLeaveQuestion();

  // Saved in an effect, so that the draft includes the change that asked for it.
  const [draftRequests, setDraftRequests] = useState(0);
  const saveLatest = useEffectEvent(() => isBusy || saveDraft(values));
  useEffect(() => {
    if (draftRequests) saveLatest();
  }, [draftRequests]);

  /** Keeps the typed language and the reward, which are no part of the draft. */
  function resetDraft() {
    form.restart({ ...emptyForm, otherLanguage: values.otherLanguage });
    form.change({ reward: values.reward });
    setIsRestored(false);
    void removeDraft();
  }

  return (
    <FormScreen title={TITLE} form={form}>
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
            void removeDraft();
            question.leave();
          }}
          onKeep={() => {
            saveDraft(values);
            question.leave();
          }}
        />
      )}
    </FormScreen>
  );
}

export default function AddNewCourse() {
  const draft = useQuery({ queryKey: [DRAFT], queryFn: readDraft, ...oncePerVisit });
  return (
    <FormLoader title={TITLE} query={draft}>
      {(text) => <NewCourseForm draft={text} />}
    </FormLoader>
  );
}
