import { onPress } from '@/platform/notifications';

import { initializeCommunityNotificationListener } from './listeners';
import { handleNotificationRedirection } from './redirect';

jest.mock('@/platform/notifications', () => ({ onPress: jest.fn() }));
jest.mock('@/platform/push', () => ({}));
jest.mock('./redirect', () => ({ handleNotificationRedirection: jest.fn() }));

test('each press opens its screen once, even if the OS reports it repeatedly', async () => {
  initializeCommunityNotificationListener((leave) => leave());
  initializeCommunityNotificationListener((leave) => leave());
  expect(onPress).toHaveBeenCalledTimes(1);
  const press = jest.mocked(onPress).mock.lastCall![0];
  const message = { data: { type: 'Groups' }, id: 'founders' };
  const summary = { data: {}, id: 'main-notification', key: '3' };
  for (const pressed of [{ ...message, key: '1' }, { ...message, key: '2' }, { ...message, key: '1' }, summary]) {
    press(pressed);
    await new Promise(setImmediate);
  }
  expect(handleNotificationRedirection).toHaveBeenCalledTimes(2);
});
