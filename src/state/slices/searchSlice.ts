import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** How the lists of offerings and purchases are filtered. */
type FilterSort = {
  /** The id of the chosen package. */
  package: string;
  searchText: string;
  searching: boolean;
  fetched: boolean;
  selectionOpen: boolean;
  offset: number;
  hasNext: boolean;
};

const initialState: { filterSort: FilterSort } = {
  filterSort: {
    package: '',
    searchText: '',
    searching: false,
    fetched: false,
    selectionOpen: false,
    offset: 0,
    hasNext: true,
  },
};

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
