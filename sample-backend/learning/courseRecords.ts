// Recorded courses. The community's creator owns all of them.
import type { CourseDetails, CourseLesson, CourseModule, CourseRecord } from '../../src/api/account/courses';
import { DAY } from '../../src/lib/units';
import type { Member } from '../account/members';
import { Refusal } from '../answer';
import { refuse } from '../chat/store';
import { shipIdsOf } from '../offerings/packageRecords';
import { isCreator, linksOf } from '../offerings/sales';
import type { State } from '../state';
import { certificateOf } from './certificates';
import { progressOf } from './progress';

export type KeptLesson = CourseLesson & { lessonId: string };

export type KeptModule = Pick<CourseModule, 'group_name' | 'module_thumbnail_url' | 'badges'> & { id: string };

/** The record without the fields that are computed or depend on who asks. */
export type KeptCourse = CourseDetails & {
  _id: string;
  title: string;
  price: number;
  c_url_identifier: string;
  /** All lessons in order; `group_id` names a lesson's module. */
  lessons: KeptLesson[];
  modules?: KeptModule[];
  /** When each buyer bought it, in milliseconds, by member id. */
  buyers: Record<string, number>;
  hasCertificate?: boolean;
  /** The page of the package that sells it. */
  packagePage?: string;
  deviceLimit?: number;
};

/** A course on sale. Its id is "course-" and its link code. */
export const keptCourse = (code: string, more: Partial<KeptCourse>): KeptCourse => ({
  _id: `course-${code}`,
  title: '',
  language: 'English',
  price: 0,
  currency: 'INR',
  expire_in_days: -1,
  is_content_visible_on_web: true,
  c_published_flag: true,
  c_status: 'PublishedAndSelling',
  is_course_ready_to_sell: true,
  c_url_identifier: code,
  user_lesson_refresh_rate: 10000,
  get_certificate_percent: 80,
  all_lessons_docs: false,
  faqs: [],
  lessons: [],
  buyers: {},
  ...more,
});

const GONE = 'This course is no longer there.';

export const courseById = ({ courses }: State, id: string) =>
  courses.find(({ _id }) => _id === id) ?? refuse(404, GONE);

export const courseByCode = ({ courses }: State, code: string) =>
  courses.find(({ c_url_identifier }) => c_url_identifier === code) ?? refuse(404, GONE);

/** Responds 403 if the member is signed in on more devices than `limit`. */
export function checkDeviceLimit({ logins }: State, limit = Infinity) {
  if (logins.active > limit) {
    throw new Refusal(403, { active_logins: logins.active, limit, hide_logout_all_devices: false });
  }
}

const lengthOf = (lessons: CourseLesson[]) =>
  lessons.reduce((sum, { videoUrl, duration = 0 }) => sum + (videoUrl ? duration : 0), 0);

const completedIn = (lessons: CourseLesson[]) => lessons.filter(({ status }) => status === 'COMPLETED').length;

const percentOf = (lessons: CourseLesson[]) => Math.round((100 * completedIn(lessons)) / (lessons.length || 1));

function moduleOf({ id, ...module }: KeptModule, all: CourseLesson[]): CourseModule {
  const lessons = all.filter(({ group_id }) => group_id === id);
  return {
    ...module,
    lessons,
    total_lessons: lessons.length,
    total_lessons_completed: completedIn(lessons),
    module_completion_percent: percentOf(lessons),
    module_watch_length: lengthOf(lessons),
  };
}

/** The response of both read endpoints. Visitors get the lessons' URLs too: the app must not open them. */
export function courseReply(state: State, kept: KeptCourse, viewer: Member): CourseRecord {
  const { modules, buyers, hasCertificate, deviceLimit, ...course } = kept;
  const lessons = course.lessons.map((lesson) => ({ ...lesson, ...progressOf(state, viewer.id, lesson.lessonId) }));
  const boughtAt = buyers[viewer.id];
  const { expire_in_days: days = 0, get_certificate_percent: needed = 100 } = course;
  return {
    ...course,
    ...linksOf(state, 'courses', course, viewer),
    ...(hasCertificate && percentOf(lessons) >= needed && certificateOf(state, course._id, viewer.id)),
    id: course._id,
    ship_ids: shipIdsOf(state, course._id),
    isOwner: isCreator(state, viewer),
    purchasedFlag: !!boughtAt,
    expiry_date: boughtAt && days > 0 ? boughtAt + days * DAY : 0,
    total_lessons: lessons.length,
    duration: lengthOf(lessons),
    ...(modules
      ? { has_group: true, lessons: modules.map((module) => moduleOf(module, lessons)) }
      : { has_group: false, lessons }),
  };
}
