// Requests that outlive the lesson's view: each changes only the lesson that started it.
import { accountApi, communityApi, errorMessage } from '@/api';
import { createUploader } from '@/components/pictures/uploader';
import { pickAnyDocument } from '@/platform/pickDocument';
import { session } from '@/state/auth/session';
import { reportProgress } from '@/state/lessonReports';
import { activityOf, type PickedFile, setCompleted, setSubmAssign, setTempAssign } from '@/state/slices/cohort';
import { showSnackbar } from '@/state/snackbar';
import { store } from '@/state/store';

import { isComplete } from '../cohort/cohortRules';
import { sendTo } from '../courseForm/useCourseUploads';
import { completionReport, type Place, submissionFields } from './lessonRules';

export const refOf = ({ cohort, lesson }: Place) => ({ refCode: cohort.refCode, id: lesson._id });

const activityAt = ({ cohort }: Place) => activityOf(store.getState(), cohort.refCode);

export const isCompleteNow = (place: Place) => isComplete(place.lesson, activityAt(place).completed);

/** A failure is silent: the report is sent again later. */
export async function completeLesson(place: Place) {
  const sessionAtStart = session.get();
  const isAccepted = await reportProgress(completionReport(place));
  if (isAccepted && session.get() === sessionAtStart) store.dispatch(setCompleted(refOf(place)));
}

const pickedAt = (place: Place) => activityAt(place).assignment[place.lesson._id];

export const setPicked = (place: Place, picked: PickedFile | undefined) =>
  void store.dispatch(setTempAssign({ ...refOf(place), picked }));

export async function uploadFile(place: Place, file: PickedFile['file']) {
  const uploading: PickedFile = { file, status: 'uploading' };
  setPicked(place, uploading);
  const uploader = createUploader<{ videourl: string }>();
  const send = sendTo(accountApi.uploadCourseFile);
  let problem = 'Not uploaded';
  // Removing the file, or signing out, cancels its upload.
  const unsubscribe = store.subscribe(() => pickedAt(place) !== uploading && uploader.cancel());
  await uploader.start({
    file,
    send: (...upload) => send(...upload).catch((reason: unknown) => void (problem = errorMessage(reason, problem))),
    onDone: ({ videourl: url }) => setPicked(place, { file, status: 'uploaded', url }),
  });
  unsubscribe();
  if (uploader.state.get().hasFailed) setPicked(place, { file, status: 'failed', problem });
}

export async function pickFile(place: Place) {
  const picked = await pickAnyDocument();
  if (picked) void uploadFile(place, { uri: picked.uri, name: picked.name, type: picked.type });
}

export async function submitAssignment(place: Place) {
  const picked = pickedAt(place);
  if (picked?.status !== 'uploaded' || !picked.url) return;
  const submitting: PickedFile = { ...picked, status: 'submitting' };
  const file = { file_name: picked.file.name, file_url: picked.url };
  setPicked(place, submitting);
  const problem = await communityApi
    .submitAssign({ ...submissionFields(place), submission: { ...file, text: '' } })
    .then(
      () => undefined,
      (reason: unknown) => errorMessage(reason),
    );
  // The member signed out meanwhile.
  if (pickedAt(place) !== submitting) return;
  if (problem) {
    setPicked(place, picked);
    return showSnackbar(problem);
  }
  store.dispatch(setSubmAssign({ ...refOf(place), file }));
  if (!isCompleteNow(place)) await completeLesson(place);
}
