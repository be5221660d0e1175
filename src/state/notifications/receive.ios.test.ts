import { showNotification } from '@/platform/notifications';
import type { PushPayload } from '@/platform/notificationTypes';
import { tokenStorage } from '@/platform/tokenStorage';

import { handleNotificationKilled } from './receive';

jest.mock('@/platform/os', () => ({ os: 'ios', isIoS: true }));
jest.mock('@/platform/notifications', () => ({ showNotification: jest.fn(async () => {}) }));

test('iOS shows each message separately, once, and only when signed in', async () => {
  const receive = (data: PushPayload) => handleNotificationKilled({ data, sentTime: 0 });
  const hello = { nt: 'Founders', nm: 'Hello' };
  await receive(hello);
  expect(showNotification).not.toHaveBeenCalled();

  await tokenStorage.setToken('userToken', 'me');
  await tokenStorage.setToken('authToken', 'token');
  for (const data of [{ ...hello, zove_MessageID: '1' }, { ...hello, zove_MessageID: '1' }, { nt: 'Founders' }]) {
    await receive(data);
  }
  expect(jest.mocked(showNotification).mock.calls).toMatchObject([[{ title: 'Founders', body: 'Hello' }]]);
});
