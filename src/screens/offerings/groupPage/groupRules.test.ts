import type { AutomationGroupRecord } from '@/api/account/automationGroups';

import { faqsOf } from './faqs';
import { expiryText, type Group, groupOf, headerActions, joiningOf, shareWords } from './groupRules';
import { kindBadge } from './kinds';

const record = (more?: Partial<AutomationGroupRecord>): AutomationGroupRecord => ({
  _id: 'g',
  c_n: 'Alpha',
  c_type: 'telegram_channel',
  c_status: 'PublishedAndSelling',
  c_published_flag: true,
  ...more,
});

const bought = (more: Partial<AutomationGroupRecord>, subscription?: Group['subscription']) =>
  groupOf(record({ isPurchased: true, ...more }), subscription);

test('the owner role wins, and a later response takes neither a role nor the subscription away', () => {
  const owner = bought({ isOwner: true });
  expect([owner.role, groupOf(record(), undefined, owner).role]).toEqual(['owner', 'owner']);
  expect(groupOf(record(), {}, bought({}, { end_at: 'x' }))).toMatchObject({
    role: 'buyer',
    subscription: { end_at: 'x' },
  });
  expect(groupOf(record(), { end_at: 'x' })).toMatchObject({ role: 'visitor', subscription: undefined });
});

test.each([
  [{ isOwner: true }, ['share', 'edit']],
  [{ isOwner: true, a_e_f: true }, ['share', 'mail', 'edit']],
  [{ isOwner: true, c_g_s_flag: true, c_published_flag: false }, ['edit']],
  [{ isOwner: true, c_status: 'Rejected' }, []],
  [{ c_published_flag: false, a_e_f: true }, ['share']],
] as const)('the header of %j has %j', (more, actions) => {
  expect(headerActions(groupOf(record(more)))).toEqual(actions);
});

test.each([
  [{}, undefined, undefined],
  [{ c_g_s_flag: true }, undefined, '✅ Google sheet access'],
  [{}, {}, '⏰ You will be added to Telegram channel within 2 hours of purchasing subscription'],
  [{ c_type: 'whatsapp_group' }, {}, '⏰ You will be added to Whatsapp group'],
  [{ c_type: 'whatsapp_group' }, { olvopay_joining_flag: true }, '✅ You have been added'],
  [{ c_type: 'whatsapp_chat' }, {}, undefined],
] as const)('a buyer of %j with the subscription %j reads %p', (more, subscription, text) => {
  expect(joiningOf(bought(more, subscription)).notice?.text).toEqual(text && expect.stringContaining(text));
});

test('an empty list of further invites still asks to click each link', () => {
  const joined = { olvopay_joining_flag: true, olvopay_joining_details: { telegram_invite_link: 'main' } };
  expect(joiningOf(bought({}, { ...joined, olvopay_multiple_joining_details: [] })).invites).toEqual({
    instruction: 'Click on each link to join respective Telegram channel',
    links: ['main'],
  });
  expect(joiningOf(bought({ c_type: 'telegram_group' }, joined)).invites?.instruction).toBe(
    'Click on link to join Telegram group',
  );
});

test('own questions come first, and answers follow the messenger', () => {
  const faqs = [{ que: 'Own?', ans: 'Yes' }];
  const [own, join] = faqsOf(bought({ faqs, c_type: 'whatsapp_group' }));
  expect([own, join?.ans]).toEqual([faqs[0], expect.stringContaining('WhatsApp')]);
  expect(faqsOf(bought({ faqs, c_status: 'Completed' }))).toEqual([]);
  expect(faqsOf(bought({ isOwner: true, c_status: 'Rejected' }))[0]?.que).toContain('Rejected');
});

test('names the kind, the share title and the expiry', () => {
  expect(kindBadge({ c_type: 'whatsapp_group', c_g_s_flag: true }).name).toBe('WhatsApp Group');
  expect(kindBadge({ c_type: 'telegram_group', c_g_s_flag: true }).name).toBe('Excel Sheet');
  expect(shareWords(record()).title).toBe('Join Alpha channel on Telegram');
  const expires_at = '2025-01-05T12:00';
  expect(['one time', 'monthly'].map((channelPeriod) => expiryText({ channelPeriod, expires_at }))).toEqual([
    'No Expiry',
    'Expires on Jan 5, 2025',
  ]);
});
