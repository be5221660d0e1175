import { figuresOf, shareWordsOf, signedReward } from './affiliates';

test.each([
  [{}, '0 Click, 0 Affiliate purchase, ₹0 earned'],
  [{ click_count: 1, purchase_count: 5 }, '1 Click, 5 Affiliate purchase, ₹0 earned'],
  [{ click_count: 2, total_earning: 1250.5 }, '2 Clicks, 0 Affiliate purchase, ₹1250.5 earned'],
])('the figures of %j', (link, text) => {
  const lines = Object.values(figuresOf(link)).map((parts) => parts.join(' '));
  expect(lines.join(', ')).toBe(text);
});

test('signs a reward', () => {
  expect([12.5, -40, 0, undefined].map(signedReward)).toEqual(['+ ₹12.5', '- ₹40', '- ₹0', '- ₹0']);
});

test.each([
  ['webinars', '', 'View Yoga webinar on Zove!', 'Use the link to view the webinar on Zove.'],
  ['channels', '', 'Join Yoga channel on Zove!', 'Use the link to join the channel on Zove'],
  [
    'automationgroups',
    'whatsapp_group',
    'Join Yoga channel on WhatsApp',
    'Use the link to join the channel on WhatsApp',
  ],
  [
    'automationgroups',
    'telegram_group',
    'Join Yoga channel on Telegram',
    'Use the link to join the channel on Telegram',
  ],
  ['lockedMessage', '', '', ''],
] as const)('the share text of %s %s', (offeringType, c_type, title, message) => {
  expect(shareWordsOf({ offeringType, c_type, c_n: 'Yoga' })).toEqual({ title, message });
});
