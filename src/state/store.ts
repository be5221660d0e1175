import { combineReducers, configureStore, createAction, type UnknownAction } from '@reduxjs/toolkit';
import { useSelector } from 'react-redux';

import { activeActivity } from './activeActivity';
import { activeComm } from './activeComm';
import { appDump } from './appDump';
import { appHome } from './appHome';
import { cohort } from './cohort';
import { community } from './community';
import { communityMetadata } from './communityMetadata';
import { changeActivity, feed } from './feed';
import { optimizeSlice } from './optimizeSlice';
import { searchSlice } from './searchSlice';
import { createSignal } from './signal';
import { spaces } from './spaces';

const slices = combineReducers({
  community: community.reducer,
  activeComm: activeComm.reducer,
  activeActivity: activeActivity.reducer,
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

/** The next member, or the next community, finds nothing of the last one; what the build shows before sign-in stays. */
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

/** Counts the clearings, for what keeps state outside the store. */
export const clearings = createSignal(0);

export function clearState() {
  store.dispatch(cleared());
  clearings.set(clearings.get() + 1);
}
