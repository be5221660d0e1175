/*
 * Answers questions about a course record for the course pages: which lessons it has, whether it
 * can be sold or edited, how far a module has come, and which texts to show. The functions keep no
 * state and build on one another, so a change to a basic check such as hasLessonsReady or
 * hasStatus reaches the sale status, the sharing rules and the badge progress. Missing fields are
 * expected and mostly fall back to an empty list, an empty text or undefined.
 */
import type { CourseDetails, CourseLesson, CourseModule, CourseRecord } from '@/api/account/courses';
import { palette } from '@/config/palette';
import type { Badge } from '@/features/selling/status';
import { clamp } from '@/lib/clamp';
import { parseTime } from '@/lib/format/time';
import { withCount } from '@/lib/format/words';

export const idOf = ({ id, _id }: CourseDetails) => id || _id || '';

/**
 * The same lessons field holds modules when has_group is set and plain lessons otherwise. This
 * function and flatLessonsOf split the two cases, so at most one of them returns entries for a
 * course.
 */
export const modulesOf = (course: CourseRecord): CourseModule[] => (course.has_group ? (course.lessons ?? []) : []);

/** The lessons of a course without modules. */
export const flatLessonsOf = (course: CourseRecord): CourseLesson[] => (course.has_group ? [] : (course.lessons ?? []));

export const allLessonsOf = (course: CourseRecord) => [
  ...flatLessonsOf(course),
  ...modulesOf(course).flatMap(({ lessons = [] }) => lessons),
];

export const showsModuleCards = (course: CourseRecord) => !!(course.use_course_v2_ui && course.has_group);

export const hasLessonsReady = (course: CourseDetails) => !!(course.c_published_flag && course.is_course_ready_to_sell);

export const isOnSale = (course: CourseDetails) => hasLessonsReady(course) && course.c_status === 'PublishedAndSelling';

/** Can be shared, and managed by its owner. */
export const isLive = (course: CourseDetails) => hasLessonsReady(course) && course.c_status !== 'CompletedByZove';

/**
 * The owner gets no reward for sharing, and the course must be live with an active affiliate
 * programme.
 */
export const rewardsSharing = (course: CourseDetails) =>
  !course.isOwner &&
  isLive(course) &&
  !['Rejected', 'Completed', 'SoldOut'].includes(course.c_status ?? '') &&
  !!course.affiliateData?.isActive;

/**
 * The order matters. A course on sale is caught first, so the next check with the same c_status
 * can only match one that is not ready to sell yet.
 */
export function statusOf(course: CourseDetails): Badge & { note?: string } {
  if (isOnSale(course)) return { text: 'Selling', color: palette.offerGreen };
  if (course.c_published_flag && course.c_status === 'PublishedAndSelling') {
    const note = 'You will be notified once processing of course is completed. You can start selling then.';
    return { text: 'Processing', color: palette.blue, note };
  }
  if (course.c_status === 'WaitingToPublish') {
    const note = 'Team will get in touch with you under 24 working hours to proceed ahead!';
    return { text: 'Waiting To Publish', color: palette.blue, note };
  }
  // Everything left over counts as sold out, including an unpublished course whose c_status is
  // still 'PublishedAndSelling'.
  return { text: course.c_status === 'Rejected' ? 'Rejected' : 'Sold Out', color: palette.danger };
}

/** Why the course can't be edited yet, if any video is still being processed. */
export function editRefusal(course: CourseRecord) {
  // Only an explicit false counts; a lesson without the flag, such as a file, does not block
  // editing. For a course with modules just the trailer is looked at, since flatLessonsOf is empty
  // there.
  const count = [course.introUrl, ...flatLessonsOf(course)].filter((video) => video?.is_editable === false).length;
  if (count) return `${withCount(count, 'video')} still processing, Please wait for some time, to edit course.`;
}

/** Unlike `pluralize`, keeps the singular for 0. */
export const counted = (count = 0, noun: string) => `${count} ${noun}${count > 1 ? 's' : ''}`;

/**
 * Shows the two largest units and drops the rest: 61 gives '1 minute 1 second', and 7265 gives '2
 * hours 1 minute' without the 5 seconds.
 */
export function longDuration(seconds: number) {
  const whole = Math.floor(seconds);
  if (whole < 60) return `${whole} secs`;
  const minutes = withCount(Math.floor(whole / 60) % 60, 'minute');
  return whole < 3600
    ? `${minutes} ${withCount(whole % 60, 'second')}`
    : `${withCount(Math.floor(whole / 3600), 'hour')} ${minutes}`;
}

/** Undefined also after the access has ended. */
export function validTill({ isOwner, purchasedFlag, expiry_date = 0 }: CourseDetails) {
  // An expiry of 0 or a missing one means there is no date to show.
  const end = purchasedFlag && !isOwner && expiry_date > 0 ? parseTime(expiry_date) : undefined;
  return end && `Course valid till ${end.format('MMM D, YYYY').replace('Sep', 'Sept')}`;
}

export const shareWords = ({ title = '' }: CourseDetails) => ({
  title,
  message: `Use the link to view ${title || 'Course'} on Zove : \n`,
});

/** The backend sets either field. */
export const hasStatus = ({ status, progress }: CourseLesson, wanted: string) =>
  status === wanted || progress?.[0]?.status === wanted;

/** False for a module that has no lessons yet. */
export const areDone = (lessons: CourseLesson[]) =>
  lessons.length > 0 && lessons.every((lesson) => hasStatus(lesson, 'COMPLETED'));

/**
 * A module without lessons is not completed, although 0 of 0 would match.
 */
export const isModuleCompleted = ({ total_lessons_completed, lessons = [] }: CourseModule) =>
  lessons.length > 0 && total_lessons_completed === lessons.length;

export const badgeNameOf = ({ badges, group_name = '' }: CourseModule) => badges?.name || group_name;

/** The progress block of a module's card; undefined until a lesson has been started. */
export function moduleProgressOf(module: CourseModule) {
  const name = badgeNameOf(module);
  // Comes before the look at the lessons, so a completed module shows 100 whatever
  // module_completion_percent says.
  if (isModuleCompleted(module)) return { isCompleted: true, percent: 100, text: `You earned the ${name} Badge` };
  const isStarted = (lesson: CourseLesson) => hasStatus(lesson, 'COMPLETED') || hasStatus(lesson, 'IN_PROGRESS');
  if (!module.lessons?.some(isStarted)) return;
  const percent = clamp(module.module_completion_percent ?? 0, 0, 100);
  return { isCompleted: false, percent, text: `Complete all episodes, to get ${name} badge` };
}

export const certificatePageOf = ({ urlToShare, certificate_credential_id: id }: CourseDetails) =>
  urlToShare && id ? `https://${urlToShare.split('/')[0]}/achievements/${id}` : undefined;
