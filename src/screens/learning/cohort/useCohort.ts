import { communityApi, requireRecord } from '@/api';
import type { CohortModule, CohortRecord } from '@/api/community/cohortRecords';
import { showToast } from '@/components/messages/toast';
import { palette } from '@/config/palette';
import { useOffering } from '@/features/selling/useOffering';
import { startCourseRead } from '@/state/lessonReports';
import { queryClient } from '@/state/queries';
import { queryKeys } from '@/state/queryKeys';
import { activityOf } from '@/state/slices/cohort';
import { useAppSelector } from '@/state/store';

import { useDeviceLimit } from '../course/useDeviceLimit';
import { type Cohort, entryOf, lessonsOf, LOCKED, mediaOf, positionKey } from './cohortRules';

async function readCohort(refCode: string, isFirstRead: boolean): Promise<Cohort> {
  const storePositions = await startCourseRead();
  const record = requireRecord<CohortRecord>(await communityApi.fetchCohort({ refCode, mode: 'mobile' }), 'modules');
  // Only the first time: later on, the device's positions can be ahead of the last report.
  if (isFirstRead) {
    const positions = record.modules.flatMap((module) =>
      lessonsOf(module)
        .filter(mediaOf)
        .map((lesson) => ({
          lessonId: lesson._id,
          key: positionKey(module, lesson),
          position: lesson.current_progress,
        })),
    );
    void storePositions(positions);
  }
  return { ...record, refCode };
}

/** The query that all screens of a cohort share. Opens the device-limit screen if the backend asks for it. */
export function useCohort(refCode: string) {
  const { query } = useOffering<Cohort>([refCode], (previous) => readCohort(refCode, !previous), queryKeys.cohort);
  useDeviceLimit(query.error, { courseRef: refCode, isCohort: true });
  return query;
}

/** Refetches the record and its public coupons. */
export const refreshCohort = (refCode: string) =>
  queryClient.invalidateQueries({ queryKey: [...queryKeys.cohort, refCode] });

export const useActivity = (refCode: string) => useAppSelector((state) => activityOf(state, refCode));

export const useCompleted = (refCode: string) => useAppSelector((state) => activityOf(state, refCode).completed);

/** Opens a lesson of this module, starts the purchase, or says that the module is locked. */
export function enterLesson(cohort: Cohort, module: CohortModule, actions: { open: () => void; purchase: () => void }) {
  const entry = entryOf(cohort, module);
  if (entry === 'locked') showToast(LOCKED, '', 'none', { backgroundColor: palette.black, justifyContent: 'center' });
  else actions[entry]();
}
