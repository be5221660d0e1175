import { Share } from 'react-native';

import { shareLink } from './share';

test.each([
  ['completed', 1, () => Promise.resolve({ action: Share.sharedAction, activityType: undefined })],
  ['cancelled', 0, () => Promise.resolve({ action: Share.dismissedAction, activityType: undefined })],
  ['failed', 0, () => Promise.reject(new Error('No share sheet'))],
])('a %s share is reported %i times', async (_outcome, times, share) => {
  jest.spyOn(Share, 'share').mockImplementation(share);
  const onShared = jest.fn();
  await shareLink({ title: 'Title', message: 'Message', url: 'https://link.example' }, onShared);
  expect(onShared).toHaveBeenCalledTimes(times);
});
