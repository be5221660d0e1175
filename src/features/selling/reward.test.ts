import { checkAffiliateReward, rewardCap, rewardOf } from './reward';

test.each([
  ['{"allPlatformCuts":{"groups":0.1},"platformAffiliateCuts":{"groups":0.025}}', 87.5],
  ['{"allPlatformCuts":{"groups":0.07},"platformAffiliateCuts":{"groups":0.29}}', 64],
  ['{"allPlatformCuts":{"groups":0,"channels":0.5}}', 90],
  ['null', 90],
  ['{broken', 90],
])('the cuts %s cap the reward at %d', (stored, cap) => {
  expect(rewardCap(stored, 'groups')).toBe(cap);
});

test.each([
  [false, '', undefined],
  [true, '', 'Please enter % reward'],
  [true, '4.9', 'Affiliate reward must be greater than or equal to 5'],
  [true, '9x', 'Affiliate reward must be number'],
  [true, 5, undefined],
])('a reward that is on: %s, of %j', (isActive, affiliationCut, message) => {
  expect(checkAffiliateReward({ ...rewardOf(), isActive, affiliationCut })).toBe(message);
});
