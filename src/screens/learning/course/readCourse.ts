import { accountApi, resultOf } from '@/api';
import { startCourseRead } from '@/state/lessonReports';

import { allLessonsOf, idOf } from './courseRules';
import { keyOf } from './playlists';

export type CourseRef = { _id?: string; refCode?: string };

/** Follows `queryKeys.course`. The course page and its lesson paths share the query. */
export const courseKey = ({ _id, refCode }: CourseRef) => [_id || refCode, 'page'];

/** Fetches a course and stores its resume positions. Rejects with the response and a message to show. */
export async function readCourse({ _id, refCode = '' }: CourseRef) {
  const storePositions = await startCourseRead();
  const result = await (_id
    ? resultOf(accountApi.getCourseFromIdv2, { courseId: _id })
    : resultOf(accountApi.getCourseFromRefcodev2, { refCode }));
  const course = result.data;
  if (result.status !== 200 || !course || !idOf(course)) throw { ...result, message: 'Unable to get course details!' };

  const positions = allLessonsOf(course)
    .filter(({ videoUrl }) => videoUrl)
    .map((lesson) => ({ lessonId: lesson.lessonId, key: keyOf(lesson), position: lesson.current_progress }));
  void storePositions(positions);
  return course;
}
