import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { UpcomingEvent } from '@/api/community/events';

/** The upcoming events above the feed. */
type AppHome = { eventsList: UpcomingEvent[]; hasNextEvents: boolean };

export const appHome = createSlice({
  name: 'appHome',
  initialState: { eventsList: [], hasNextEvents: false } as AppHome,
  reducers: {
    setEventsList: (state, { payload }: PayloadAction<{ data: UpcomingEvent[]; hasNext: boolean }>) => {
      state.eventsList = payload.data;
      state.hasNextEvents = payload.hasNext;
    },
  },
});

export const { setEventsList } = appHome.actions;
