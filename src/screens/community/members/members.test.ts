import type { MemberListEntry } from '@/api/community/members';

import { actionsFor } from './memberActions';
import { membersIn, searchTextOf, shortLabel } from './memberList';

const member = (role_name: string, more: Partial<MemberListEntry> = {}): MemberListEntry => ({
  user_id: 'asha',
  profile_obj: { first_name: 'Asha', last_name: 'Rao' },
  role_name,
  createdAt: '',
  ...more,
});

const menu = (entry: MemberListEntry, isOwner: boolean) =>
  actionsFor(entry, { userId: 'me', isOwner }, { community_id: 'c' });

test.each([
  ['9876543', ''],
  ['98765432', '98765432'],
  ['a', 'a'],
  [' 12 ', '12'],
  ['  ', ''],
])('typing "%s" searches for "%s"', (typed, text) => expect(searchTextOf(typed)).toBe(text));

test('a label is truncated beyond 20 characters', () => {
  expect([20, 21].map((length) => shortLabel('x'.repeat(length)))).toEqual(['x'.repeat(20), `${'x'.repeat(17)}...`]);
});

test('`users` wins over `list`', () => {
  expect(membersIn({ list: [member('USER')], users: { list: [] } })).toEqual([]);
});

test.each([
  [member('USER'), true, ['Make Moderator', 'Make Assistant Moderator', 'Make Support Agent', 'Block member']],
  [member('COMMUNITY_MODERATOR'), true, ['Make Support Agent', 'Remove Moderator', 'Block member']],
  [member('ASSISTANT_MODERATOR'), true, ['Make Support Agent', 'Remove Assistant Moderator', 'Block member']],
  [member('SUPPORT_AGENT'), true, ['Remove Support Agent', 'Block member']],
  [member('USER'), false, ['Block member']],
  [member('ADMIN'), false, []],
  [member('MODERATOR', { user_id: 'me', three_dots: [{ name: 'Verify', type: 'verify' }] }), false, ['Verify']],
])('menu %#', (entry, isOwner, labels) => {
  expect(menu(entry, isOwner).map(({ label }) => label)).toEqual(labels);
});

test('a verified member is un-verified', () => {
  const [, badge] = menu(member('USER', { three_dots: [{ name: 'Undo', type: 'un_verify' }] }), false);
  expect(badge?.confirmed).toMatchObject({
    ask: { title: 'Are you sure you want to un-verify Asha Rao?' },
    success: 'Member unverified successfully',
  });
});
