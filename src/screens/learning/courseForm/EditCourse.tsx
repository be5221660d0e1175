import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';

import { accountApi, asPromise, resultOf } from '@/api';
import type { CourseRecord } from '@/api/account/courses';
import { DeadEnd } from '@/components/DeadEnd';
import { useFormState } from '@/components/forms/edits';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { useRequest } from '@/components/query/useRequest';
import { useWhenFocused } from '@/components/useWhenFocused';
import { offeringTypes } from '@/config/app';
import { packageStep, useNextStep } from '@/features/selling/nextStep';
import type { ScreenProps } from '@/navigation/params';
import { showSnackbar, showSuccess } from '@/state/snackbar';

import { validateCourse } from './checks';
import { CourseFields } from './CourseFields';
import { editBody, formOf } from './courseForm';

const TITLE = 'Edit Course';
const NOT_LOADED = 'Unable to fetch details';

/** A save replaces all lessons, so a response without them doesn't count as the course. */
async function readForEditing(courseId: string) {
  const { status, data } = await resultOf(accountApi.getCourseFromIdv2, { courseId });
  if (status !== 200 || !Array.isArray(data?.lessons)) throw { message: NOT_LOADED };
  return data;
}

function Editor({ courseId, course }: { courseId: string; course: CourseRecord }) {
  const navigation = useNavigation();
  const [form, setForm] = useFormState(() => formOf(course));
  const [isSaving, run] = useRequest(showSnackbar);
  const { isDone, moveOn } = useNextStep({ isReusable: true });
  const [isLeaving, whenFocused] = useWhenFocused();

  async function submitCourse() {
    await asPromise(accountApi.updateCoursev2, editBody(courseId, form));
    const step = packageStep(course.is_redirection_needed_on_package_crud_page, {
      offeringId: courseId,
      offeringType: offeringTypes.COURSE,
      shipIds: course.ship_ids ?? [],
      msg: 'Course Edited Successfully',
    });
    if (step) return moveOn(step);
    showSuccess('Course updated Successfully');
    whenFocused(() => navigation.goBack());
  }

  return (
    <FormScreen
      title={TITLE}
      onSave={() => void run(async () => validateCourse(form, false) ?? submitCourse())}
      isSaving={isSaving || isDone || isLeaving}
    >
      <CourseFields isNew={false} form={form} setForm={setForm} />
    </FormScreen>
  );
}

function CourseToEdit({ courseId }: { courseId: string }) {
  // Not under `queryKeys.course`: the form is filled once, from a fresh response.
  const query = useQuery({
    queryKey: ['courseToEdit', courseId],
    queryFn: () => readForEditing(courseId),
    ...oncePerVisit,
  });
  // The form has no modules, so a save would drop them.
  if (query.data?.has_group) return <DeadEnd title={TITLE} text="A course with modules can't be edited in the app." />;
  return (
    <FormLoader title={TITLE} query={query}>
      {(course) => <Editor courseId={courseId} course={course} />}
    </FormLoader>
  );
}

export default function EditCourse({ route: { params } }: ScreenProps<'EditCourse'>) {
  const id = params?._id;
  return id ? <CourseToEdit key={id} courseId={id} /> : <DeadEnd title={TITLE} text={NOT_LOADED} />;
}
