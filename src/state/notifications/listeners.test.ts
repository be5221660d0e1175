import { onPress } from '@/platform/notifications';

import { initializeCommunityNotificationListener } from './listeners';
import { handleNotificationRedirection } from './redirect';

jest.mock('@/platform/notifications', () => ({ onPress: jest.fn() }));
jest.mock('@/platform/push', () => ({}));
jest.mock('./redirect', () => ({ handleNotificationRedirection: jest.fn() }));

test('each press opens its screen once, however often the phone tells of it', async () => {
  initializeCommunityNotificationListener();
  initializeCommunityNotificationListener();
  expect(onPress).toHaveBeenCalledTimes(1);
  const press = jest.mocked(onPress).mock.lastCall![0];
  for (const key of ['1', '2', '1']) {
    press({ data: { type: 'Groups' }, id: 'founders', key });
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
  press({ data: {}, id: 'main-notification', key: '3' });
  expect(handleNotificationRedirection).toHaveBeenCalledTimes(2);
});
