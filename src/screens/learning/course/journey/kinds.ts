import type { CourseLesson, CourseModule, CourseRecord } from '@/api/account/courses';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import type { VideoPlayerParams } from '@/navigation/params/learning';

import { keyOf, lessonParams } from '../playlists';

export type JourneyKind = {
  /** The lesson's key in the stored progress. It must match the one that the player builds from `playerParams`. */
  keyOf: (lesson: CourseLesson) => string;
  /** `lessons` starts with the pressed one. */
  playerParams: (course: CourseRecord, module: CourseModule, lessons: CourseLesson[]) => VideoPlayerParams;
  /** How many lessons must be completed for the badge. */
  lessonCount: (module: CourseModule) => number;
  reportsProgress: boolean;
  sendsEvents: boolean;
  completedColor: string;
  badgeShape: 'medal' | 'star';
};

export const journeyKinds: Record<'LessonsJourney' | 'CourseJourney', JourneyKind> = {
  LessonsJourney: {
    keyOf,
    playerParams: (course, module, lessons) => ({
      ...lessonParams(
        course,
        lessons.filter(({ videoUrl }) => videoUrl),
      ),
      moduleLength: module.total_lessons,
    }),
    lessonCount: ({ total_lessons = 0 }) => total_lessons,
    reportsProgress: true,
    sendsEvents: true,
    completedColor: palette.greenBase2,
    badgeShape: 'medal',
  },
  CourseJourney: {
    keyOf: ({ videoUrl = '' }) => videoUrl,
    playerParams: (_course, _module, [first]) => ({ videos: [{ videoUrl: first?.videoUrl, title: first?.title }] }),
    lessonCount: ({ lessons = [] }) => lessons.length,
    reportsProgress: false,
    sendsEvents: false,
    completedColor: themeColors.primary_color,
    badgeShape: 'star',
  },
};
