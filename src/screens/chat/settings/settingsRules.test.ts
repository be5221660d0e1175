import { kinds } from '@/features/chats/kinds';

import { roleOf } from '../role';
import { editorOf, entriesOf, type Facts, linkOf, subtitleOf } from './settingsRules';

const roles = { creator: 'channel_owner', moderator: 'channel_moderator', member: 'channel_member', visitor: '' };

const factsOf = (who: keyof typeof roles, data: Partial<Facts['data']> = {}, record = {}): Facts => ({
  kind: kinds.group,
  role: roleOf({ userId: who, creatorId: 'creator', channelRole: roles[who], ownsCommunity: false }),
  data: { id: 'g', cid: 'Groups:g', type: 'Groups', member_count: 3, c_url: 'chat/', c_url_idf: 'g', ...data },
  record: {
    ...{ _id: 'g', c_n: 'G', c_des: 'About', c_paid_flag: false, c_published_flag: true },
    ...{ c_url_prefix: 'record/', c_url_identifier: 'g', urlToShare: 'share/g', ...record },
  },
});

const paid = { c_paid_flag: true };
const sales = { c_earnings: { totalSubscriptionsFromZove: 4 }, affiliateData: {} };

test.each([
  [
    'the creator',
    factsOf('creator', { c_array: [] }),
    'Group type Private|Access Free|Role Owner|Notifications|Subscribers 3|Administrators 2|Category 0',
  ],
  [
    'the creator of a support group',
    factsOf('creator', { support_group: true }, sales),
    'Role Owner|Administrators 2|Total subscriptions sold 4|Subscriptions sold through affiliate network -',
  ],
  [
    'a moderator',
    factsOf('moderator', paid, sales),
    'Notifications|Access Paid|Subscription Active|Role Admin|Description About',
  ],
  ['a member', factsOf('member'), 'Notifications|Access Free|Description About'],
  ['a visitor at the paywall', { ...factsOf('visitor', {}, paid), data: undefined }, 'Access Paid|Description About'],
])('the rows of %s', (_who, facts, rows) => {
  const texts = entriesOf(facts, 2).map(({ label, value = '' }) => `${label} ${value}`.trim());
  expect(texts.join('|')).toBe(rows);
});

test("administrators who couldn't be counted are no 0", () => {
  expect(entriesOf(factsOf('creator'))).toContainEqual(
    expect.objectContaining({ label: 'Administrators', value: '-' }),
  );
});

test.each([
  ['member', {}, undefined],
  ['member', { c_view: 'Public' }, { text: 'chat/g', showsReward: true }],
  ['moderator', {}, { text: 'chat/g', showsReward: false }],
  ['visitor', {}, { text: 'record/g', showsReward: false }],
  ['creator', { support_group: true }, undefined],
] as const)("a %s's link in a chat with %j", (who, data, link) => {
  expect(linkOf(factsOf(who, data, { isAffiliateApplicableForSharing: true }))).toEqual(link);
});

test('the editor matches the pricing, and only the creator gets one', () => {
  expect(editorOf(factsOf('creator'))).toMatchObject({ name: 'EditGroupNameDescription' });
  expect(editorOf(factsOf('creator', { ...paid, c_plan_zove: true }))).toMatchObject({ name: 'EditPaidGroup' });
  expect(editorOf(factsOf('creator', paid))).toMatch(/^Please contact team Zove .* this group$/);
  expect(editorOf(factsOf('moderator'))).toBeUndefined();
});

test('a private member count is visible only to the creator', () => {
  const hidden = { c_view_privacy: 'Private' };
  expect(subtitleOf(factsOf('moderator', {}, hidden))).toBe('');
  expect(subtitleOf(factsOf('creator', {}, hidden))).toBe('3 subscribers');
});
