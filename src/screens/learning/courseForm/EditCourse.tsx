import { useQuery } from '@tanstack/react-query';

import { accountApi, asPromise, failWith, resultOf } from '@/api';
import type { CourseRecord } from '@/api/account/courses';
import { DeadEnd } from '@/components/DeadEnd';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { useForm } from '@/components/forms/useForm';
import { offeringTypes } from '@/config/app';
import { packageStep } from '@/features/selling/nextStep';
import type { ScreenProps } from '@/navigation/params';

import { validateCourse } from './checks';
import { CourseFields } from './CourseFields';
import { type CourseForm, editBody, formOf } from './courseForm';

const TITLE = 'Edit Course';
const NOT_LOADED = 'Unable to fetch details';
// The form has no modules, so a save would drop them.
const HAS_MODULES = "A course with modules can't be edited in the app.";

/** A save replaces all lessons, so a response without them doesn't count as the course. */
async function readForEditing(courseId: string) {
  const result = await resultOf(accountApi.getCourseFromIdv2, { courseId });
  if (result.status !== 200 || !Array.isArray(result.data?.lessons)) failWith(result, NOT_LOADED);
  return result.data;
}

async function save(courseId: string, editsOver: (now: CourseForm) => CourseForm) {
  const now = await readForEditing(courseId);
  if (now.has_group) throw { message: HAS_MODULES };
  return asPromise(accountApi.updateCoursev2, editBody(courseId, editsOver(formOf(now))));
}

function Editor({ courseId, course }: { courseId: string; course: CourseRecord }) {
  const form = useForm({
    subject: 'Course',
    id: courseId,
    load: () => formOf(course),
    check: (values) => validateCourse(values, false),
    send: (_values, editsOver) => save(courseId, editsOver),
    done() {
      const message = 'Course updated Successfully';
      const next = packageStep(course.is_redirection_needed_on_package_crud_page, {
        offeringId: courseId,
        offeringType: offeringTypes.COURSE,
        shipIds: course.ship_ids ?? [],
        msg: 'Course Edited Successfully',
      });
      return next ? { ifLeft: message, next } : message;
    },
  });
  return (
    <FormScreen title={TITLE} form={form}>
      <CourseFields isNew={false} form={form} />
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
  if (query.data?.has_group) return <DeadEnd title={TITLE} text={HAS_MODULES} />;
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
