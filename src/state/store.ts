import { combineReducers, configureStore, createAction, type UnknownAction } from '@reduxjs/toolkit';
import { useSelector } from 'react-redux';

import { createSignal } from '@/lib/signal';

import { activeComm } from './slices/activeComm';
import { appDump } from './slices/appDump';
import { appHome } from './slices/appHome';
import { cohort } from './slices/cohort';
import { community } from './slices/community';
import { communityMetadata } from './slices/communityMetadata';
import { changeActivity, feed } from './slices/feed';
import { optimizeSlice } from './slices/optimizeSlice';
import { searchSlice } from './slices/searchSlice';
import { spaces } from './slices/spaces';

const slices = combineReducers({
  community: community.reducer,
  activeComm: activeComm.reducer,
  optimizeSlice: optimizeSlice.reducer,
  communityMetadata: communityMetadata.reducer,
  feed: feed.reducer,
  appDump: appDump.reducer,
  cohort: cohort.reducer,
  spaces: spaces.reducer,
  appHome: appHome.reducer,
  searchSlice: searchSlice.reducer,
});

export type RootState = ReturnType<typeof slices>;

/** Resets the store on sign-out or a community switch. Keeps `appDump`, which is needed before sign-in. */
export const cleared = createAction('cleared');

const reducer = (state: RootState | undefined, action: UnknownAction) =>
  slices(state && cleared.match(action) ? { appDump: state.appDump } : state, action);

const CHECK_WARNING = { warnAfter: 128 };

export const createStore = () =>
  configureStore({
    reducer,
    middleware: (defaults) =>
      defaults({
        immutableCheck: CHECK_WARNING,
        serializableCheck: { ...CHECK_WARNING, ignoredActions: [changeActivity.type] },
      }),
  });

export const store = createStore();

export const useAppSelector = useSelector.withTypes<RootState>();

/** Incremented on each reset, so that state kept outside the store can reset too. */
export const clearings = createSignal(0);

export function clearState() {
  store.dispatch(cleared());
  clearings.set(clearings.get() + 1);
}
