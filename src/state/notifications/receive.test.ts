import { clients } from '@/api/clients';
import { cancelNotifications, showConversations, showNotification } from '@/platform/notifications';
import type { Conversation, PushPayload } from '@/platform/notificationTypes';
import { tokenStorage } from '@/platform/tokenStorage';

import { logoutUser, onSignOut } from '../auth/signOut';
import { allNotifications, forget } from './entries';
import {
  clearNotifications,
  handleNotificationForeground,
  handleNotificationKilled,
  removeNotification,
} from './receive';

jest.mock('@/platform/os', () => ({ os: 'android', isIoS: false }));
jest.mock('@/platform/notifications', () => ({
  showConversations: jest.fn(async () => {}),
  showNotification: jest.fn(async () => {}),
  cancelNotifications: jest.fn(async () => {}),
}));

const show = jest.mocked(showConversations);
const message = (chat: string, data: PushPayload = {}) => ({
  data: { zove_channelID: chat, zove_channelType: 'Groups', nt: chat, nm: 'Hello', ...data },
  sentTime: 0,
});
const receive = (chat: string, data?: PushPayload) => handleNotificationKilled(message(chat, data));
const shownChats = () => show.mock.lastCall?.[0].map(({ id, isNew }: Conversation) => (isNew ? `${id}!` : id));
const stored = async () => JSON.parse((await tokenStorage.fetchToken('notificationsDetail')) || 'null');

/** Simulates the app being killed: memory is lost, storage remains. */
const restart = forget;

beforeEach(async () => {
  restart();
  jest.clearAllMocks();
  await tokenStorage.removeToken('notificationsDetail');
  await tokenStorage.setToken('userToken', 'me');
  await tokenStorage.setToken('authToken', 'token');
});

test('groups messages by chat, oldest first, and alerts only for the new one', async () => {
  await receive('founders', { sentTime: '2000', nm: 'Second' });
  await receive('founders', { sentTime: '1000', nm: 'First', zove_channelImage: 'Zove', impression_id: 'i' });
  expect(show.mock.lastCall?.[1]).toBe(' 2 messages from 1 chats');
  expect(show.mock.lastCall?.[0]).toMatchObject([
    {
      sender: { name: 'founders', icon: 'Zove' },
      messages: [
        { text: 'First', timestamp: 1000 },
        { text: 'Second', timestamp: 2000 },
      ],
      data: { type: 'Groups', channelID: 'founders', impression_id: 'i' },
      timestamp: 1000,
    },
  ]);
  expect(show.mock.lastCall?.[0][0]?.data).not.toHaveProperty('channelImage');

  await receive('readers');
  expect(shownChats()).toEqual(['founders', 'readers!']);
});

test('deduplicates messages by id, even after a restart; those without an id always show', async () => {
  await Promise.all([receive('a', { zove_MessageID: '1' }), receive('a', { zove_MessageID: '1' })]);
  restart();
  await receive('a', { zove_MessageID: '1' });
  expect(show).toHaveBeenCalledTimes(1);
  await receive('a');
  await receive('a');
  expect(show).toHaveBeenCalledTimes(3);
  expect(allNotifications).toHaveLength(3);
});

test('treats an unreadable record as empty, and keeps the newest 500 messages', async () => {
  await tokenStorage.setToken('notificationsDetail', '{"channels":["a"');
  await receive('a', { zove_MessageID: 'first' });
  const { notifications } = await stored();
  const many = Array.from({ length: 500 }, (_, index) => ({ ...notifications[0], channelId: 'b', msgId: `${index}` }));
  await tokenStorage.setToken('notificationsDetail', {
    channels: ['a', 'b'],
    notifications: [...notifications, ...many],
  });
  restart();
  await receive('c', { zove_MessageID: 'last' });
  const record = await stored();
  expect(record.channels).toEqual(['b', 'c']);
  expect(record.notifications).toHaveLength(500);
  expect(record.notifications.at(-1).msgId).toBe('last');
});

test('shows no message when signed out, without a chat, or for a community push', async () => {
  await receive('', {});
  await handleNotificationKilled({ data: { is_community: 'true' }, title: 'New post', sentTime: 0 });
  await tokenStorage.removeToken('authToken');
  await receive('a');
  expect(show).not.toHaveBeenCalled();
  expect(showNotification).not.toHaveBeenCalled();

  const post = { data: { is_community: 'true' }, title: 'New post', sentTime: 0 };
  await handleNotificationForeground(post);
  expect(showNotification).toHaveBeenCalledWith(post);
});

test('opening a chat clears its messages, including one that is just arriving', async () => {
  await receive('a');
  await receive('b');
  const arriving = receive('a');
  await removeNotification('a');
  await arriving;
  expect((await stored()).channels).toEqual(['b']);
  expect(cancelNotifications).not.toHaveBeenCalled();

  restart();
  await receive('c');
  expect(shownChats()).toEqual(['b', 'c!']);
  await removeNotification('b');
  await removeNotification('c');
  expect(cancelNotifications).toHaveBeenCalledTimes(1);
});

test("a notification that fails to show doesn't block later ones", async () => {
  show.mockRejectedValueOnce(new Error('no channel'));
  await receive('a');
  await receive('b');
  expect(shownChats()).toEqual(['a', 'b!']);
});

test('signing out clears all messages', async () => {
  clients.apiClient.defaults.adapter = () => Promise.reject(new Error('offline'));
  onSignOut(clearNotifications);
  void receive('a');
  await logoutUser();
  await removeNotification('none');
  expect([allNotifications, await stored()]).toEqual([[], null]);
  expect(cancelNotifications).toHaveBeenCalled();
});
