import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { Activity } from '@/api/records';

/** The open post. Its comments are kept separately, in their thread. */
export type ActiveActivity = {
  activityId?: string | null;
  shareActivityId?: string;
  /** Empty while none is open. */
  activeItem?: Partial<Activity>;
  feedSheet?: string;
  commentOff?: unknown[];
  commentOn?: unknown[];
};

export const noActiveActivity: ActiveActivity = {
  activityId: null,
  shareActivityId: '',
  activeItem: {},
  feedSheet: '',
  commentOff: [],
  commentOn: [],
};

export const activeActivity = createSlice({
  name: 'activeActivity',
  initialState: noActiveActivity,
  reducers: {
    setActiveActivity: (_state, { payload }: PayloadAction<ActiveActivity>) => payload,
    resetActiveActivity: () => noActiveActivity,
  },
});

export const { setActiveActivity, resetActiveActivity } = activeActivity.actions;
