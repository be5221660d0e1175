import { notifyTokenRefused } from '@/api/session';
import { deletePushToken } from '@/platform/push';
import { clearWebData } from '@/platform/webData';
import { sendUserLogout } from '@/state/analytics';
import { session, signIn } from '@/state/auth/session';
import { leaveChat } from '@/state/chat/chatConnection';
import { resetSupportUser } from '@/state/chat/supportChat';
import { clearNotifications } from '@/state/notifications/receive';

import { startListeners } from './listeners';

jest.mock('@/api/endpoint', () => ({ ...jest.requireActual('@/api/endpoint'), send: jest.fn() }));
jest.mock('@/platform/push', () => ({ deletePushToken: jest.fn() }));
jest.mock('@/platform/storeUpdate', () => ({}));
jest.mock('@/platform/webData', () => ({ clearWebData: jest.fn() }));
jest.mock('@/state/analytics', () => ({ sendUserLogout: jest.fn() }));
jest.mock('@/state/chat/chatConnection', () => ({ leaveChat: jest.fn() }));
jest.mock('@/state/chat/supportChat', () => ({ resetSupportUser: jest.fn() }));
jest.mock('@/state/notifications/receive', () => ({ clearNotifications: jest.fn() }));

test('a refused token runs every sign-out step once, even after the root has remounted', async () => {
  startListeners();
  startListeners();
  await signIn({ userID: 'me', chatToken: 'chat' });

  await new Promise<void>((signedOut) => {
    session.subscribe(() => session.get()?.member === null && signedOut());
    notifyTokenRefused();
  });

  const ownSteps = [leaveChat, clearNotifications, deletePushToken, clearWebData, resetSupportUser, sendUserLogout];
  for (const step of ownSteps) expect(step).toHaveBeenCalledTimes(1);
});
