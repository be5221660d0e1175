import type { FilterGroup, GroupListItem, GroupListType, SortOption } from '../../src/api/account/automationGroups';
import type { Member } from '../account/members';
import type { AccountAnswers } from '../answer';
import type { State } from '../state';
import { boughtPlans, isRunning } from './groupRecords';
import { isCreator } from './sales';

type Value = [id: string, name: string, showOnTop?: boolean];

const filter = (id: string, display_name: string, values: Value[]): FilterGroup => ({
  f_name: { id, display_name },
  f_value: values.map(([id, display_name, show_on_top]) => ({
    name: { id, display_name },
    is_default: true,
    show_on_top,
  })),
});

const platform = {
  ...filter('platform', 'Platform', [
    ['whatsapp', 'WhatsApp', true],
    ['telegram', 'Telegram', true],
  ]),
  is_default: true,
};

const FILTERS: Record<GroupListType, FilterGroup[]> = {
  created: [
    platform,
    filter('status', 'Status', [
      ['PublishedAndSelling', 'Selling'],
      ['CreatedByCreatorAndValidationByTeamZovePending', 'Waiting to publish'],
      ['Completed', 'Sold out'],
      ['Rejected', 'Rejected'],
    ]),
  ],
  purchase: [
    platform,
    filter('status', 'Subscription', [
      ['active', 'Active', true],
      ['expired', 'Expired', true],
    ]),
  ],
};

const SORTS: SortOption[] = [
  { s_val: { id: 'new_to_old', display_name: 'Newest first' }, is_default: true },
  { s_val: { id: 'old_to_new', display_name: 'Oldest first' } },
  { s_val: { id: 'name', display_name: 'Name, A to Z' } },
];

const orders: Partial<Record<string, (a: GroupListItem, b: GroupListItem) => number>> = {
  new_to_old: (a, b) => b.createdAt.localeCompare(a.createdAt),
  old_to_new: (a, b) => a.createdAt.localeCompare(b.createdAt),
  name: (a, b) => (a.c_n ?? '').localeCompare(b.c_n ?? ''),
};

const valueOf = ({ c_type, c_status, sub_status }: GroupListItem, filterId: string) =>
  filterId === 'platform' ? c_type.split('_')[0] : (sub_status ?? c_status?.replace('ByZove', ''));

const itemsOf = (state: State, type: GroupListType, viewer: Member) =>
  state.automationGroups.flatMap((group): GroupListItem[] => {
    const { _id, c_n, c_pic, c_type, c_status, c_published_flag, c_plan_array, createdAt } = group;
    const item = { _id, c_n, c_pic, c_type, c_status, c_published_flag, c_plan_array, createdAt };
    if (type === 'created') return isCreator(state, viewer) ? [item] : [];
    const purchase = group.buyers[viewer.id];
    if (!purchase) return [];
    return [{ ...item, c_plan_array: boughtPlans(purchase), sub_status: isRunning(purchase) ? 'active' : 'expired' }];
  });

export const groupListAnswers: AccountAnswers = {
  loadFilteredGroups([request], { state, member, query }) {
    const type = request.filter_type;
    const { applied_filter = [], sort_by = 'new_to_old' } = request.apply_default_filter ? {} : request;
    const offset = Number(query.get('offset'));
    const page = itemsOf(state, type, member())
      .filter((item) => applied_filter.every(({ f_name, f_value }) => f_value.includes(valueOf(item, f_name) ?? '')))
      .sort(orders[sort_by])
      .slice(offset, offset + Number(query.get('limit')));
    return {
      page_data: { group_filter: { [type]: page } },
      ...(request.apply_default_filter && {
        filter_response: { filter_value: [{ filter_data: { [type]: FILTERS[type] } }], sorting_value: SORTS },
      }),
    };
  },
};
