/*
 * Exercises the course rules together with the playlists built from the same records. courseOf
 * lays a viewer's fields over one shared course, so a row states only what differs from a
 * published course on sale. The lessons mix editable videos, a raw video and a file, which is what
 * makes the results for visitor, buyer and owner differ.
 */
import type { CourseDetails, CourseLesson, CourseRecord } from '@/api/account/courses';

import {
  areDone,
  certificatePageOf,
  editRefusal,
  longDuration,
  moduleProgressOf,
  showsModuleCards,
  statusOf,
  validTill,
} from './courseRules';
import { completionOf, introPlaylist, playlistFrom } from './playlists';

const selling: CourseDetails = {
  c_published_flag: true,
  c_status: 'PublishedAndSelling',
  is_course_ready_to_sell: true,
};

/**
 * The positions matter: the file sits at index 1, so a playlist requested from index 2 starts at
 * 'b'. That video is the only one here marked as not editable.
 */
const lessons: CourseLesson[] = [
  { lessonId: 'a', videoUrl: 'a', is_editable: true },
  { lessonId: 'file', fileUrl: 'file' },
  { lessonId: 'b', videoUrl: 'b', is_editable: false },
  { lessonId: 'c', videoUrl: 'c', is_editable: true },
];

const trailer = { type: 'intro_video', url: 'trailer' } as const;
const raw = { ...trailer, is_editable: false };

/**
 * The viewer's fields are spread last, so that a row can replace the trailer or the lessons.
 */
const courseOf = (viewer: CourseDetails): CourseRecord => ({
  ...selling,
  _id: 'id',
  introUrl: trailer,
  lessons,
  ...viewer,
});

// Each row changes a course that is selling, so the first, empty row shows the unchanged status.
test.each<[CourseDetails, string]>([
  [{}, 'Selling'],
  [{ is_course_ready_to_sell: false }, 'Processing'],
  [{ c_status: 'Rejected' }, 'Rejected'],
  [{ c_status: 'WaitingToPublish', c_published_flag: false }, 'Waiting To Publish'],
  [{ c_published_flag: false }, 'Sold Out'],
])('the status of %j is %s', (changes, text) => {
  expect(statusOf({ ...selling, ...changes }).text).toBe(text);
});

test.each([
  ['visitor', {}, 'trailer', undefined, undefined, undefined],
  ['buyer', { purchasedFlag: true }, 'trailer a b c', 'a b c', 'b c', 'COMPLETED'],
  ['owner', { isOwner: true }, 'trailer a c', 'a c', undefined, undefined],
  ['owner of a raw trailer', { isOwner: true, introUrl: raw }, 'a c', 'a c', undefined, undefined],
])('what a %s plays and reports', (_who, viewer, ...expected) => {
  // The expected values are the trailer's playlist, the playlists from index 0 and from index 2,
  // and the status reported for the file. An owner gets no playlist from index 2, where the raw
  // 'b' stands, and 'b' is left out of the others.
  const course = courseOf(viewer);
  const playlists = [introPlaylist(course), playlistFrom(course, lessons, 0), playlistFrom(course, lessons, 2)];
  const urls = playlists.map((playlist) => playlist?.videos?.map(({ videoUrl }) => videoUrl).join(' '));
  expect([...urls, completionOf(course, lessons[1]!)?.status]).toEqual(expected);
  // A lesson with a video has no completion to report here, whoever the viewer is.
  expect(completionOf(course, lessons[0]!)).toBeUndefined();
});

test('a course with modules reports its lessons as the total, and only such a course gets module cards', () => {
  const course = { purchasedFlag: true, use_course_v2_ui: true, total_lessons: 9 };
  const grouped = { ...course, has_group: true as const, lessons: [{ lessons }] };
  expect(playlistFrom(grouped, lessons, 0)?.totalLessonsCount).toBe(9);
  expect([showsModuleCards(grouped), showsModuleCards(course)]).toEqual([true, false]);
});

test.each([
  [2, 'COMPLETED', { isCompleted: true, percent: 100, text: 'You earned the Basics Badge' }],
  [0, 'IN_PROGRESS', { isCompleted: false, percent: 80, text: 'Complete all episodes, to get Basics badge' }],
  [0, undefined, undefined],
])('the card of a module with %d of 2 lessons completed and one %s', (total_lessons_completed, status, expected) => {
  // The stored 80 percent is used only while the module is unfinished: with 2 of 2 lessons
  // completed the card shows 100. The second lesson has no status at all, so the first one alone
  // decides whether the module was started.
  const module = { group_name: 'Basics', module_completion_percent: 80, lessons: [{ progress: [{ status }] }, {}] };
  expect(moduleProgressOf({ ...module, total_lessons_completed })).toEqual(expected);
});

test('a module without lessons has earned no badge, and a status alone counts as progress', () => {
  expect(moduleProgressOf({ total_lessons_completed: 0, lessons: [] })).toBeUndefined();
  expect(areDone([])).toBe(false);
  expect(areDone([{ status: 'COMPLETED' }, { progress: [{ status: 'COMPLETED' }] }])).toBe(true);
  // No completed count is given here, and undefined differs from the one lesson, so the module is
  // in progress.
  expect(moduleProgressOf({ lessons: [{ status: 'IN_PROGRESS' }] })).toMatchObject({ isCompleted: false });
});

test('builds the texts of the page', () => {
  expect([45, 61, 7260].map(longDuration)).toEqual(['45 secs', '1 minute 1 second', '2 hours 1 minute']);
  // Months count from 0 in Date, so 8 is September.
  const expiry_date = new Date(2027, 8, 5).getTime();
  expect(validTill({ purchasedFlag: true, expiry_date })).toBe('Course valid till Sept 5, 2027');
  expect(validTill({ expiry_date })).toBeUndefined();
  // Two videos are counted: the trailer replaced here and lesson 'b'. Lessons without the flag are
  // not.
  expect(editRefusal(courseOf({ introUrl: { is_editable: false } }))).toMatch(/^2 videos still processing/);
  expect(certificatePageOf({ urlToShare: 'host/courses/a', certificate_credential_id: 'x' })).toBe(
    'https://host/achievements/x',
  );
  expect(certificatePageOf({ certificate_credential_id: 'x' })).toBeUndefined();
});
