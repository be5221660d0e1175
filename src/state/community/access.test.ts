import { type Access, accessTo, type Offering } from './access';

const PACKAGE = 'https://shop.test/all';
const visitor = { package_url: PACKAGE };
const holder = { ...visitor, user_purchased_master_package: true };

const included = { state: { free_for_premium_users: true } };
const premiumOnly = { state: { only_for_premium_members: true } };
const inPackage = { linked_master_sub_url: 'https://shop.test/own' };

test.each<[string, object, Partial<Offering>, Access, Access]>([
  // In a community that sells its offerings together, and in one that doesn't.
  ['who has created or bought it', visitor, { isHeld: true, ...inPackage }, 'open', 'open'],
  ['anybody, if it is free', visitor, { is_free: true }, 'buy', 'buy'],
  ['anybody, if it is sold apart', visitor, { ignore_from_master_subscription: true, ...inPackage }, 'buy', 'buy'],
  ['a visitor', visitor, {}, 'subscribe', 'buy'],
  ['a visitor, if the membership includes it', visitor, included, 'subscribe', 'buy'],
  ['a visitor, if it has a package of its own', visitor, inPackage, 'package', 'buy'],
  ['a visitor without a membership to buy', {}, {}, 'closed', 'buy'],
  ['a holder of the membership that includes it', holder, { ...included, ...inPackage }, 'included', 'included'],
  ["a holder of a membership that doesn't", holder, {}, 'buy', 'buy'],
  ['a holder of the membership, if it has a package of its own', holder, inPackage, 'package', 'buy'],
  ['a holder, if only they may come', holder, premiumOnly, 'included', 'included'],
  ['a visitor, if only holders may come', visitor, premiumOnly, 'subscribe', 'subscribe'],
  [
    'the same, sold apart',
    visitor,
    { ...premiumOnly, ignore_from_master_subscription: true },
    'subscribe',
    'subscribe',
  ],
  ['the same, without a membership to buy', {}, { ...premiumOnly, is_free: true }, 'closed', 'closed'],
])('for %s', (_who, member, more, bundled, single) => {
  const offering = { isHeld: false, ...more };
  expect([true, false].map((isBundled) => accessTo(offering, member, isBundled))).toEqual([bundled, single]);
});
