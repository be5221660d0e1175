import { roleOf } from '../role';
import { menuEntries, presenceText, subscribersText } from './headerRules';

const as = (channelRole?: string, more = {}) =>
  roleOf({ userId: 'me', creatorId: 'other', channelRole, ownsCommunity: false, ...more });
const member = as('channel_member');
const creator = as('channel_owner', { creatorId: 'me' });

test.each([
  ['a member', 'Groups', { c_view: 'Public' }, member, 'mute settings share search leave'],
  ['a member of a private chat', 'BroadcastChannel', {}, member, 'mute settings search leave'],
  ['its moderator', 'BroadcastChannel', {}, as('channel_moderator'), 'mute settings share search leave'],
  ['a buyer', 'GroupsPaid', {}, member, 'subscription mute settings search'],
  ['the creator', 'GroupsPaid', {}, creator, 'mute settings share search'],
  ['a member of a support group', 'Groups', { support_group: true, c_view: 'Public' }, member, 'mute search leave'],
  ['a visitor', 'Groups', { c_view: 'Public' }, as(), 'share search'],
  ['the owner at a paywall', 'GroupsPaid', undefined, as('', { ownsCommunity: true }), 'deleteMessages deleteChat'],
] as const)('the menu of %s', (_who, type, data, role, entries) => {
  expect(menuEntries({ type, data, role, isMuted: false }).join(' ')).toBe(entries);
});

test.each([
  [{ member_count: 1 }, member, '1 subscriber'],
  [{ member_count: 2, c_view_privacy: 'Private' }, member, ''],
  [{ member_count: 2, c_view_privacy: 'Private' }, creator, '2 subscribers'],
  [{ member_count: 2, c_view_privacy: 'Private', admin_no_show_count: true }, creator, ''],
  [{ member_count: 2, support_group: true }, creator, ''],
] as const)('who sees the count of %j', (data, role, text) => {
  expect(subscribersText(data, role)).toBe(text);
});

test('blocked takes precedence over online, and the text is empty until the block status is known', () => {
  const online = { id: 'a', online: true };
  expect([undefined, true, false].map((isBlocked) => presenceText(online, isBlocked))).toEqual([
    '',
    'User is blocked by you',
    'Online',
  ]);
});
