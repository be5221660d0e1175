import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { Space } from '@/api/community/spaces';
import type { PackageRecord } from '@/api/records';

type SpacesState = {
  /** Its `space_id` is sent with community requests. */
  activeSpace?: Partial<Space>;
  spaces?: Space[];
  showSpacesToUser?: boolean;
  /** The creator's packages, as last fetched. */
  packages?: PackageRecord[];
};

const initialState: SpacesState = {
  activeSpace: {},
  spaces: [],
  showSpacesToUser: true,
  packages: [],
};

type SpaceEdit = { space_id: string; update_obj: Partial<Space> };

export const spaces = createSlice({
  name: 'spaces',
  initialState,
  reducers: {
    setSpacesSlice: (
      { packages },
      { payload }: PayloadAction<Pick<SpacesState, 'activeSpace' | 'spaces' | 'showSpacesToUser'>>,
    ) => ({ ...payload, packages }),
    setActiveSpace: (state, { payload }: PayloadAction<Pick<SpacesState, 'activeSpace'>>) => {
      state.activeSpace = payload.activeSpace;
    },
    addSpace: (state, { payload }: PayloadAction<Space>) => {
      state.spaces = [...(state.spaces ?? []), payload];
    },
    /** Replaces the entry rather than merging: only the id and the given fields remain. */
    editSpace: (state, { payload: { space_id, update_obj } }: PayloadAction<SpaceEdit>) => {
      const index = state.spaces?.findIndex((space) => space.space_id === space_id) ?? -1;
      if (index >= 0) state.spaces![index] = { space_id, ...update_obj } as Space;
      if (state.activeSpace?.space_id === space_id) state.activeSpace = { ...state.activeSpace, ...update_obj };
    },
    setPackagesList: (state, { payload }: PayloadAction<PackageRecord[]>) => {
      state.packages = payload;
    },
  },
});

export const { setSpacesSlice, setActiveSpace, addSpace, editSpace, setPackagesList } = spaces.actions;
