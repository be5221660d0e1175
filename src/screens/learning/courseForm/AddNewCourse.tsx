import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';

import { accountApi, asPromise, requireRecord } from '@/api';
import { useFormState } from '@/components/forms/edits';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { useLeaveQuestion } from '@/components/forms/LeaveGuard';
import { useRequest } from '@/components/query/useRequest';
import { offeringTypes } from '@/config/app';
import { palette } from '@/config/palette';
import { ActionButton } from '@/features/selling/ActionButton';
import { packageStep, useNextStep } from '@/features/selling/nextStep';
import { target } from '@/navigation/rootNavigation';
import { tokenStorage } from '@/platform/tokenStorage';
import { showSnackbar, showSuccess } from '@/state/snackbar';

import { validateCourse } from './checks';
import { CourseFields } from './CourseFields';
import { type CourseForm, createBody, emptyForm, fromDraft, toDraft } from './courseForm';
import { LeaveDialog } from './LeaveDialog';

const TITLE = 'New Course';
const DRAFT = 'courseDraft';

const saveDraft = (form: CourseForm) => void tokenStorage.setToken(DRAFT, toDraft(form));
const removeDraft = () => tokenStorage.removeToken(DRAFT);

/** Returns the screen to open next. */
async function createCourse(form: CourseForm) {
  const reply = requireRecord(await asPromise(accountApi.createCourseV2, createBody(form)), 'courseId');
  await removeDraft();
  showSuccess('New course created Successfully');
  const step = packageStep(reply.is_redirection_needed_on_package_crud_page, {
    offeringType: offeringTypes.COURSE,
    offeringId: reply.courseId!,
    msg: 'Course Created Successfully',
  });
  return step ?? target('CoursePreview', { _id: reply.courseId });
}

function NewCourseForm({ draft }: { draft: string }) {
  const [form, setForm] = useFormState(() => (draft ? fromDraft(draft) : emptyForm));
  const [isRestored, setIsRestored] = useState(!!draft);
  const [isSaving, run] = useRequest(showSnackbar);
  const { isDone, moveOn } = useNextStep();
  const question = useLeaveQuestion();

  // Saved in an effect, so that the draft includes the change that asked for it.
  const [draftRequests, setDraftRequests] = useState(0);
  const saveLatest = useEffectEvent(() => isDone || saveDraft(form));
  useEffect(() => {
    if (draftRequests) saveLatest();
  }, [draftRequests]);

  function resetDraft() {
    setForm({ ...emptyForm, otherLanguage: form.otherLanguage, reward: form.reward });
    setIsRestored(false);
    void removeDraft();
  }

  const submit = () => void run(async () => validateCourse(form, true) ?? moveOn(await createCourse(form)));

  return (
    <FormScreen title={TITLE} onSave={submit} isSaving={isSaving || isDone}>
      <CourseFields
        isNew
        form={form}
        setForm={setForm}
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
            saveDraft(form);
            question.leave();
          }}
        />
      )}
    </FormScreen>
  );
}

export default function AddNewCourse() {
  const draft = useQuery({
    queryKey: [DRAFT],
    queryFn: async () => (await tokenStorage.fetchToken(DRAFT)) || '',
    ...oncePerVisit,
  });
  return (
    <FormLoader title={TITLE} query={draft}>
      {(text) => <NewCourseForm draft={text} />}
    </FormLoader>
  );
}
