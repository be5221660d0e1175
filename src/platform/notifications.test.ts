import { addNotificationReceivedListener } from 'expo-notifications';
import notifee, { EventType } from 'react-native-notify-kit';

import { onPress, onPush, showConversations, showNotification } from './notifications';

jest.mock('./os', () => ({ isIoS: false }));
jest.mock('expo-notifications', () => ({
  setNotificationHandler: jest.fn(),
  addNotificationReceivedListener: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(),
  getLastNotificationResponse: () => null,
}));
jest.mock('react-native-notify-kit', () => ({
  __esModule: true,
  default: {
    createChannels: async () => {},
    displayNotification: jest.fn(),
    cancelDisplayedNotifications: jest.fn(async () => {}),
    onBackgroundEvent: jest.fn(),
    onForegroundEvent: jest.fn(),
    getInitialNotification: async () => ({ notification: { id: 'chat', data: { type: 'Groups' }, android: {} } }),
  },
  EventType: { PRESS: 1 },
  AndroidImportance: {},
  AndroidStyle: {},
  AndroidGroupAlertBehavior: {},
}));

const data = { fcm_options: 'x', redirection_type: 'activity' };

test('reports pushes with a text, but not data-only pushes or local notifications', () => {
  const hear = jest.fn();
  onPush(hear);
  const receive = (trigger: object | null, title: string | null) =>
    jest.mocked(addNotificationReceivedListener).mock.lastCall![0]({
      request: { identifier: '1', content: { title, body: null, data }, trigger },
    } as never);
  receive({ type: 'push', remoteMessage: { sentTime: 5, notification: { imageUrl: 'p' } } }, 'New post');
  receive({ type: 'push', remoteMessage: { sentTime: 5, notification: null } }, null);
  receive(null, 'Own');
  const push = { data: { redirection_type: 'activity' }, title: 'New post', picture: 'p', sentTime: 5 };
  expect(hear.mock.calls).toEqual([[push]]);
});

test('reports notification presses, including the one that launched the app', async () => {
  const hear = jest.fn();
  onPress(hear);
  await new Promise(setImmediate);
  expect(hear.mock.lastCall).toMatchObject([{ id: 'chat', data: { type: 'Groups' } }]);
  const press = (id: string) => ({
    type: EventType.PRESS as const,
    detail: { notification: { id, data: {}, android: { timestamp: 7 } } },
  });
  jest.mocked(notifee.onForegroundEvent).mock.lastCall![0](press('other'));
  expect(hear.mock.lastCall).toEqual([{ id: 'other', data: {}, key: 'other/7' }]);
  await jest.mocked(notifee.onBackgroundEvent).mock.lastCall![0](press('third'));
  expect(hear.mock.lastCall).toEqual([{ id: 'third', data: {}, key: 'third/7' }]);
});

test('texts are shown as written, though the package reads them as HTML', async () => {
  await showNotification({ title: 'Q&A', body: 'I <3 it\nYou?', data: {}, sentTime: 1 });
  const shown = jest.mocked(notifee.displayNotification).mock.lastCall![0];
  expect(shown).toMatchObject({ title: 'Q&amp;A', body: 'I &lt;3 it<br>You?' });
});

test('the chat with the new message is shown before the others, of which the oldest give way', async () => {
  const chats = Array.from({ length: 42 }, (_, index) => ({
    id: `chat ${index}`,
    sender: { name: 'Asha' },
    messages: [],
    data: {},
    timestamp: index,
    color: '',
    isNew: index === 1,
  }));
  const show = jest.mocked(notifee.displayNotification).mockClear();
  const shown = () => show.mock.calls.map(([{ id }]) => id);
  let finish: (id: string) => void = () => {};
  show.mockResolvedValueOnce('main').mockReturnValueOnce(new Promise((resolve) => (finish = resolve)));
  const showing = showConversations(chats, '', 0);
  await new Promise(setImmediate);
  expect(shown()).toEqual(['main-notification', 'chat 1']);
  finish('chat 1');
  await showing;
  expect(shown().slice(2)).toEqual(Array.from({ length: 39 }, (_, index) => `chat ${41 - index}`));
  expect(notifee.cancelDisplayedNotifications).toHaveBeenCalledWith(['chat 2', 'chat 0']);
});
