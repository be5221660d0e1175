import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { LoginLimits } from '@/api/records';

import { fieldSetter } from './fieldSetter';

/** Small pieces of UI state shared by unrelated screens. */
type OptimizeState = {
  loginLimits?: LoginLimits;
  /** Notifications opened since launch. */
  markRead?: string[];
  snackBarText?: string;
  showSnackBar?: boolean;
  /** A request to open the side drawer. */
  isDrawerVisible?: boolean;
  isUserBlocked?: boolean;
};

const initialState: OptimizeState = {
  loginLimits: {},
  markRead: [],
  snackBarText: '',
  showSnackBar: false,
  isDrawerVisible: false,
  isUserBlocked: false,
};

const set = fieldSetter<OptimizeState>();

export const optimizeSlice = createSlice({
  name: 'optimizeSlice',
  initialState,
  reducers: {
    setLoginLimits: set('loginLimits'),
    setMarkRead: set('markRead'),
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

export const { setLoginLimits, setMarkRead, setSnackBarText, removeSnackBar, setIsDrawerVisible, setIsBlocked } =
  optimizeSlice.actions;
