import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { LoginLimits } from '@/api/records';

import { fieldSetter } from './fieldSetter';

/** Small pieces of UI state shared by unrelated screens. */
type OptimizeState = {
  loginLimits?: LoginLimits;
  /** Notifications opened since launch. */
  markRead?: string[];
  newNotif?: number;
  snackBarText?: string;
  showSnackBar?: boolean;
  isReplying?: boolean;
  isVisible?: boolean;
  /** A request to open the side drawer. */
  isDrawerVisible?: boolean;
  isUserBlocked?: boolean;
};

const initialState: OptimizeState = {
  loginLimits: {},
  markRead: [],
  newNotif: 0,
  snackBarText: '',
  showSnackBar: false,
  isReplying: false,
  isVisible: true,
  isDrawerVisible: false,
  isUserBlocked: false,
};

const set = fieldSetter<OptimizeState>();

export const optimizeSlice = createSlice({
  name: 'optimizeSlice',
  initialState,
  reducers: {
    setLoginLimits: set('loginLimits'),
    setOptimizeSlice: (_state, { payload }: PayloadAction<OptimizeState>) => payload,
    resetOptimizeSlice: () => ({}),
    setIsReplying: set('isReplying'),
    setIsVisible: set('isVisible'),
    setMarkRead: set('markRead'),
    setNewNotif: set('newNotif'),
    setSnackBarText: (state, { payload }: PayloadAction<string>) => {
      state.snackBarText = payload;
      state.showSnackBar = true;
    },
    removeSnackBar: (state) => {
      state.snackBarText = '';
      state.showSnackBar = false;
    },
    setIsDrawerVisible: set('isDrawerVisible'),
    setIsBlocked: set('isUserBlocked'),
  },
});

export const {
  setLoginLimits,
  setOptimizeSlice,
  resetOptimizeSlice,
  setIsReplying,
  setIsVisible,
  setMarkRead,
  setNewNotif,
  setSnackBarText,
  removeSnackBar,
  setIsDrawerVisible,
  setIsBlocked,
} = optimizeSlice.actions;
