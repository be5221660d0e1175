import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** The search that all lists of offerings and purchases share. */
type FilterSort = {
  /** The id of the chosen package. */
  package: string;
  searchText: string;
};

const initialState: { filterSort: FilterSort } = { filterSort: { package: '', searchText: '' } };

export const searchSlice = createSlice({
  name: 'searchSlice',
  initialState,
  reducers: {
    setFilterSort: (state, { payload }: PayloadAction<Partial<FilterSort>>) => {
      Object.assign(state.filterSort, payload);
    },
    setSearchText: (state, { payload }: PayloadAction<string>) => {
      state.filterSort.searchText = payload;
    },
    resetFilterSort: () => initialState,
  },
});

export const { setFilterSort, setSearchText, resetFilterSort } = searchSlice.actions;
