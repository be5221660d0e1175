import type {
  FilterGroup,
  FilterValue,
  GroupFilterReply,
  GroupFilterRequest,
  GroupListType,
  SortOption,
} from '@/api/account/automationGroups';

export type ChosenGroup = Omit<FilterGroup, 'f_value'> & { f_value: (FilterValue & { selected: boolean })[] };

/** The filters and sorts that the server offers, and which of them are chosen. */
export type Choice = {
  filters: ChosenGroup[];
  /** The group that the filter sheet shows. */
  selectedIndex: number;
  sorts: SortOption[];
  sortOrder: string;
};

const lastDefault = (items: { is_default?: boolean }[]) => items.map((item) => !!item.is_default).lastIndexOf(true);

/** Leaves out what has no name to show. */
export function defaultChoice({ filter_response }: GroupFilterReply, type: GroupListType): Choice {
  const groups = (filter_response?.filter_value?.[0]?.filter_data?.[type] ?? []).filter(
    ({ f_name }) => f_name?.display_name,
  );
  const sorts = (filter_response?.sorting_value ?? []).filter(({ s_val }) => s_val?.display_name);
  return {
    filters: groups.map(({ f_value = [], ...group }) => ({
      ...group,
      f_value: f_value
        .filter(({ name }) => name?.display_name)
        .map((value) => ({ ...value, selected: !!value.is_default })),
    })),
    selectedIndex: Math.max(0, lastDefault(groups)),
    sorts,
    sortOrder: sorts[lastDefault(sorts)]?.s_val.id ?? 'new_to_old',
  };
}

export const selectedIds = ({ f_value }: ChosenGroup) =>
  f_value.filter(({ selected }) => selected).map(({ name }) => name.id);

/** Without a choice, asks for the server's defaults. */
export function requestOf(filter_type: GroupListType, choice: Choice | undefined): GroupFilterRequest {
  const list = { filter_name: 'group_filter', filter_type } as const;
  if (!choice) return [{ apply_default_filter: true, ...list }];
  const applied_filter = choice.filters
    .map((group) => ({ f_name: group.f_name.id, f_value: selectedIds(group) }))
    .filter(({ f_value }) => f_value.length);
  return [{ apply_default_filter: false, ...list, applied_filter, sort_by: choice.sortOrder }];
}

/** Sets one value of a group or, without `valueId`, all of them. */
export const select = (choice: Choice, groupIndex: number, selected: boolean, valueId?: string): Choice => ({
  ...choice,
  filters: choice.filters.map((group, index) => ({
    ...group,
    f_value: group.f_value.map((value) =>
      index === groupIndex && (valueId ?? value.name.id) === value.name.id ? { ...value, selected } : value,
    ),
  })),
});

/** Returns the error message for the first of these groups that has nothing selected. */
export function problemOf(groups: ChosenGroup[]) {
  const empty = groups.find((group) => !selectedIds(group).length);
  return empty && `Please select at least one option in ${empty.f_name.display_name}.`;
}
