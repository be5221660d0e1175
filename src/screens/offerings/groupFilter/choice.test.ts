import { defaultChoice, problemOf, requestOf, select } from './choice';

const named = (id: string) => ({ id, display_name: id.toUpperCase() });
const value = (id: string, is_default = false) => ({ name: named(id), is_default });
const page_data = { group_filter: {} };

const created = [
  { f_name: named('app'), f_value: [value('a', true), value('b')], is_default: true },
  { f_name: named('status'), f_value: [value('a'), value('c')], is_default: true },
];
const sorting_value = ['x', 'y', 'z'].map((id) => ({ s_val: named(id), is_default: id !== 'z' }));
const choice = defaultChoice(
  { page_data, filter_response: { filter_value: [{ filter_data: { created } }], sorting_value } },
  'created',
);

test('takes the last defaults, and sends only groups that have a selection', () => {
  expect(choice.selectedIndex).toBe(1);
  expect(requestOf('created', choice)).toMatchObject([
    { apply_default_filter: false, applied_filter: [{ f_name: 'app', f_value: ['a'] }], sort_by: 'y' },
  ]);
});

test('what has no name to show is left out', () => {
  const filters = [...created, { f_value: [] }, { f_name: named('x'), f_value: [{ is_default: true }, value('a')] }];
  const filter_response = { filter_value: [{ filter_data: { created: filters } }], sorting_value: [{}] };
  const shown = defaultChoice({ page_data, filter_response } as never, 'created');
  expect(shown.filters.map(({ f_name, f_value }) => [f_name.id, f_value.length])).toEqual([
    ['app', 2],
    ['status', 2],
    ['x', 1],
  ]);
  expect(shown).toMatchObject({ sorts: [], sortOrder: 'new_to_old' });
});

test('a response without filters still pages', () => {
  expect(requestOf('purchase', defaultChoice({ page_data }, 'purchase'))).toMatchObject([
    { applied_filter: [], sort_by: 'new_to_old' },
  ]);
});

test('a change affects one group, and the first empty group is named', () => {
  expect(problemOf(choice.filters)).toBe('Please select at least one option in STATUS.');
  const all = select(choice, 1, true);
  expect(requestOf('created', all)).toMatchObject([{ applied_filter: [{ f_value: ['a'] }, { f_value: ['a', 'c'] }] }]);
  expect(problemOf(select(all, 1, false, 'a').filters)).toBeUndefined();
  expect(problemOf(select(all, 0, false, 'a').filters)).toBe('Please select at least one option in APP.');
});
