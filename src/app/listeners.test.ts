import { notifyTokenRefused } from '@/api/session';
import { sendUserLogout } from '@/state/analytics';
import { session, signIn } from '@/state/auth/session';
import { leaveChat } from '@/state/chat/chatConnection';
import { resetSupportUser } from '@/state/chat/supportChat';
import { clearChatNotifications } from '@/state/notifications/receive';

import { startListeners } from './listeners';

jest.mock('@/api/endpoint', () => ({ ...jest.requireActual('@/api/endpoint'), send: jest.fn() }));
jest.mock('@/state/analytics', () => ({ sendUserLogout: jest.fn() }));
jest.mock('@/state/chat/chatConnection', () => ({ leaveChat: jest.fn() }));
jest.mock('@/state/chat/supportChat', () => ({ resetSupportUser: jest.fn() }));
jest.mock('@/state/notifications/receive', () => ({ clearChatNotifications: jest.fn() }));

test('a refused token runs every sign-out step once, even after the root has remounted', async () => {
  startListeners();
  startListeners();
  await signIn({ userID: 'me', chatToken: 'chat' });

  await new Promise<void>((signedOut) => {
    session.subscribe(() => session.get()?.member === null && signedOut());
    notifyTokenRefused();
  });

  for (const step of [leaveChat, clearChatNotifications, resetSupportUser, sendUserLogout])
    expect(step).toHaveBeenCalledTimes(1);
});
