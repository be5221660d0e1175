import { requireNativeModule } from 'expo';

import { buildConfig } from '@/config/build';
import { navigationRef } from '@/navigation/rootNavigation';
import { clearCache } from '@/state/cache';

import { members } from '../e2e/members';
import { fill, mountApp, otp, untilShown } from './screen';
import { phoneTest, startAt, untilOn } from './walk';

const stack = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

phoneTest('a push that was pressed before the script ran opens its chat once', async () => {
  const data = { zove_channelID: 'group-free', zove_channelType: 'Groups' };
  const notification = { request: { identifier: 'push', content: { data }, trigger: null } };
  const presses = requireNativeModule('ExpoNotificationsEmitter');
  presses.getLastNotificationResponse = () => ({ notification });
  await startAt({ navigator: 'signIn' });
  await fill('Enter number', members.reader);
  await fill('Enter OTP', otp);
  await untilOn('GroupChat');
  presses.emit('onDidReceiveNotificationResponse', { notification });
  await untilShown('Investors lounge');
  expect(stack()).toEqual(['Home', 'GroupChat']);
});

phoneTest('a window that the system makes anew opens the home, also without a cached one', async () => {
  await startAt({ navigator: 'main', as: 'reader' });
  await clearCache();
  mountApp();
  await untilOn('Feed');
});

phoneTest('a link that makes a new window opens its screen once', async () => {
  await startAt({ navigator: 'main', as: 'reader' });
  let link: string | null = `https://${buildConfig.deepLinkURL}/profile/member-asha`;
  Object.assign(requireNativeModule('ExpoLinking'), {
    getLinkingURL: () => link,
    clearInitialURL: () => (link = null),
  });
  mountApp();
  await untilOn('Profile');
  mountApp();
  await untilOn('Feed');
});
