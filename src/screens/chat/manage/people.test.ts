import type { ContactEntry } from '@/api/account/contacts';
import type { ChannelMember, MemberFilter } from '@/platform/chat/client';

import { contactCandidates, markMembers, matchesSearch } from './people';

const contact = (recordID: string, dorveskID?: string): ContactEntry => ({
  recordID,
  displayName: recordID,
  phonenumber: '+91',
  onDorvesk: !!dorveskID,
  dorveskID,
});

test('lists each account once, however the address book groups the numbers', () => {
  const book = [contact('Home', 'a'), contact('Home', 'b'), contact('Work', 'a'), contact('Plumber')];
  expect(contactCandidates(book).map(({ id, name }) => `${name} ${id}`)).toEqual(['Home a', 'Home b']);
});

test('finds the members among more contacts than one query returns', async () => {
  const people = Array.from({ length: 250 }, (_, index) => ({ id: `${index}` }));
  const queryMembers = jest.fn(async (filter: MemberFilter, _sort?: object, { limit = 25 } = {}) => {
    const ids = (filter as { user_id: { $in: string[] } }).user_id.$in.filter((id) => id !== '249');
    return { members: ids.slice(0, limit).map((user_id) => ({ user_id }) as ChannelMember) };
  });
  const marked = await markMembers({ queryMembers }, people);
  expect(marked.filter(({ isMember }) => !isMember)).toEqual([{ id: '249', isMember: false }]);
  expect(queryMembers).toHaveBeenCalledTimes(3);
});

test.each([
  ['Asha Rao', 'RA', true],
  ['Asha Rao', 'x', false],
  [undefined, 'a', false],
  [undefined, '', true],
])('%s matches the search "%s": %s', (name, search, matches) => expect(matchesSearch(name, search)).toBe(matches));
