import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { OfferCheckResult } from '@/api/account/coupons';
import type { LessonFile } from '@/api/community/cohortRecords';

/** An assignment file that is picked but not yet submitted. It has a `url` once it is uploaded. */
export type PickedFile = {
  file: { uri: string; name: string; type: string };
  status: 'uploading' | 'failed' | 'uploaded' | 'submitting';
  url?: string;
  /** Why the upload failed. */
  problem?: string;
};

export type CouponState = {
  /** The code as typed or picked. */
  inputCode: string;
  offer?: OfferCheckResult;
  /** Shown under the field. */
  message?: string;
  /** The field's button reads "Clear". */
  isRefused?: boolean;
  isChecking?: boolean;
};

/** What the member does in one cohort. The record itself is a query. */
type CohortActivity = {
  /** Lessons finished since sign-in, which the record may not show yet. */
  completed: string[];
  /** Both by lesson id. */
  assignment: Partial<Record<string, PickedFile>>;
  submAssign: Partial<Record<string, LessonFile>>;
  coupon: CouponState;
  /** The module of the lesson shown last, until the curriculum has scrolled to it. */
  shownModuleId?: string;
};

/** By reference code. */
type CohortState = Partial<Record<string, CohortActivity>>;

export const NO_COUPON: CouponState = { inputCode: '' };

const UNTOUCHED: CohortActivity = { completed: [], assignment: {}, submAssign: {}, coupon: NO_COUPON };

export const activityOf = (state: { cohort: CohortState }, refCode: string) => state.cohort[refCode] ?? UNTOUCHED;

/** A reducer that merges the changes that `changesTo` returns into one cohort's entry. */
const change =
  <Payload>(changesTo: (payload: Payload, activity: CohortActivity) => Partial<CohortActivity>) =>
  (state: CohortState, { payload }: PayloadAction<Payload & { refCode: string }>) => {
    const activity = state[payload.refCode] ?? UNTOUCHED;
    state[payload.refCode] = { ...activity, ...changesTo(payload, activity) };
  };

export const cohort = createSlice({
  name: 'cohort',
  initialState: {} as CohortState,
  reducers: {
    setCompleted: change<{ id: string }>(({ id }, { completed }) => ({ completed: [...new Set([...completed, id])] })),
    setTempAssign: change<{ id: string; picked: PickedFile | undefined }>(({ id, picked }, { assignment }) => ({
      assignment: { ...assignment, [id]: picked },
    })),
    setSubmAssign: change<{ id: string; file: LessonFile }>(({ id, file }, { assignment, submAssign }) => ({
      assignment: { ...assignment, [id]: undefined },
      submAssign: { ...submAssign, [id]: file },
    })),
    setCoupon: change<{ coupon: CouponState }>(({ coupon }) => ({ coupon })),
    setShownModule: change<{ id: string | undefined }>(({ id }) => ({ shownModuleId: id })),
  },
});

export const { setCompleted, setTempAssign, setSubmAssign, setCoupon, setShownModule } = cohort.actions;
