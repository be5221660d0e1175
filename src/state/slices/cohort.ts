import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { CohortRecord } from '@/api/community/cohortRecords';

import { fieldSetter } from './fieldSetter';

type Submission = { id: string; file_url: string; file_name: string };

type CohortState = {
  data: Partial<CohortRecord>;
  /** Assignment files by lesson: the upload URL, the picked file and the submission. */
  url: Record<string, string>;
  assignment: Record<string, object>;
  submAssign: Record<string, Submission>;
  /** Lessons finished since the cohort was opened. */
  completed: string[];
  /** The coupon code as typed. */
  inputCode: string;
  offer: { applied: boolean; details: object };
  /** Under the coupon field, not the app-wide snackbar. */
  snackBarText: string;
  couponsData: object;
  /** The currency prefix for prices. */
  currency: string;
  showLoaderApplyCode: boolean;
  clearCoupontBtnEnabled: boolean;
};

const initialState: CohortState = {
  data: {},
  url: {},
  assignment: {},
  submAssign: {},
  completed: [],
  inputCode: '',
  offer: { applied: false, details: {} },
  snackBarText: '',
  couponsData: {},
  currency: '',
  showLoaderApplyCode: false,
  clearCoupontBtnEnabled: false,
};

const set = fieldSetter<CohortState>();

export const cohort = createSlice({
  name: 'cohort',
  initialState,
  reducers: {
    setCohort: set('data'),
    setTempAssign: (state, { payload }: PayloadAction<{ id: string; url: string; assignment: object }>) => {
      state.url[payload.id] = payload.url;
      state.assignment[payload.id] = payload.assignment;
    },
    setSubmAssign: (state, { payload }: PayloadAction<Submission>) => {
      state.submAssign[payload.id] = payload;
    },
    setCompleted: (state, { payload }: PayloadAction<string>) => {
      state.completed.push(payload);
    },
    setInputCode: set('inputCode'),
    setOffer: set('offer'),
    setCouponsData: set('couponsData'),
    setShowLoaderApplyCode: set('showLoaderApplyCode'),
    setSnackBarText: set('snackBarText'),
    setCurrPrefix: set('currency'),
    setClearCouponBtnEnable: set('clearCoupontBtnEnabled'),
    resetCohort: () => initialState,
  },
});

export const {
  setCohort,
  setTempAssign,
  setSubmAssign,
  setCompleted,
  setInputCode,
  setOffer,
  setCouponsData,
  setShowLoaderApplyCode,
  setSnackBarText,
  setCurrPrefix,
  setClearCouponBtnEnable,
  resetCohort,
} = cohort.actions;
