import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppDump } from '@/api/community/communities';

export const appDump = createSlice({
  name: 'appDump',
  initialState: {} as AppDump,
  reducers: {
    setAppDump: (_state, { payload }: PayloadAction<AppDump>) => payload,
  },
});

export const { setAppDump } = appDump.actions;
