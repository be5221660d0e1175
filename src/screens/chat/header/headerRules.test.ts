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

const NOW = Date.UTC(2026, 2, 1, 12);
const seen = (hours: number) => ({ last_active: new Date(NOW + hours * 3_600_000).toISOString() });

test.each([
  ['online, with an unknown block status', { online: true }, undefined, ''],
  ['online, but blocked', { online: true }, true, 'User is blocked by you'],
  ['online', { online: true }, false, 'Online'],
  ['seen three hours ago', seen(-3), false, 'Last seen 3 hours ago'],
  ['just seen, by a clock two hours ahead', seen(2), false, 'Last seen a few seconds ago'],
  ['never seen', {}, false, ''],
])('the other member is %s', (_how, user, isBlocked, text) => {
  expect(presenceText({ id: 'a', ...user }, isBlocked, NOW)).toBe(text);
});
