import { offerShareWords } from '../../coupons/offerRules';
import { unlockPrice } from '../lockedPrice';
import { checkoutOf, isUnlocked, openEvent } from './messageRules';

const expired = { messageExpired: true };
const madePublic = { ...expired, expire_message_public_flag: true };

test.each([
  [{}, false, 'As Non Purchased'],
  [{ ...expired, purchasedFlag: true }, true, 'After Purchase'],
  [expired, false, 'Expired But Not Public'],
  [madePublic, true, 'Public Expired'],
  [{ expire_message_public_flag: true }, false, 'As Non Purchased'],
  [{ ...madePublic, isOwner: true }, false, 'As Message Creator'],
])('%j is unlocked: %s', (message, unlocked, event) => {
  expect(isUnlocked(message)).toBe(unlocked);
  expect(openEvent(message, true)).toBe(`Locked Message Open ${event}`);
});

test.each([
  [{ discount_percentage: 15 }, 850],
  [{ discount_percentage: 15, new_price: 700 }, 700],
  [{ discounted_price: 100, new_price: 0 }, 899],
  [{ discounted_price: 1500 }, 1],
  [{}, 999],
])('₹999 with the coupon %j costs %d', (discount, price) => {
  expect(unlockPrice(999, { code: 'A', ...discount })).toBe(price);
});

test('the checkout URL always has a code, and needs a link', () => {
  const message = { locked_message_url: 'h.example/lm/', locked_message_refcode: 'k7' };
  expect(checkoutOf(message)).toBe('https://h.example/lm/k7?code=');
  expect(checkoutOf(message, 'SAVE15')).toBe('https://h.example/lm/k7?code=SAVE15');
  expect(checkoutOf({})).toBeUndefined();
});

test('a flat coupon is shared with its amount', () => {
  expect(offerShareWords({ code: 'A', discounted_price: 100 }).message).toMatch(/^Avail ₹100 discount using/);
});
