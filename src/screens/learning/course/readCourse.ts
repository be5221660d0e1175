import { accountApi, resultOf } from '@/api';
import { takeServerPositions } from '@/state/lessonProgress';

import { allLessonsOf, idOf } from './courseRules';
import { keyOf } from './playlists';

export type CourseRef = { _id?: string; refCode?: string };

/** Follows `queryKeys.course`. The course page and its lesson paths share the query. */
export const courseKey = ({ _id, refCode }: CourseRef) => [_id || refCode, 'page'];

/** Fetches a course and stores its resume positions. Rejects with the response and a message to show. */
export async function readCourse({ _id, refCode = '' }: CourseRef) {
  const askedAt = Date.now();
  const result = await (_id
    ? resultOf(accountApi.getCourseFromIdv2, { courseId: _id })
    : resultOf(accountApi.getCourseFromRefcodev2, { refCode }));
  const course = result.data;
  if (result.status !== 200 || !course || !idOf(course)) throw { ...result, message: 'Unable to get course details!' };

  const positions = allLessonsOf(course)
    .filter(({ videoUrl }) => videoUrl)
    .map((lesson) => ({ key: keyOf(lesson), position: lesson.current_progress }));
  void takeServerPositions(positions, askedAt);
  return course;
}
