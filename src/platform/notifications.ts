import {
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  getLastNotificationResponse,
  type NotificationRequest,
  type NotificationResponse,
  scheduleNotificationAsync,
  setNotificationHandler,
} from 'expo-notifications';
import notifee, {
  AndroidGroupAlertBehavior,
  AndroidImportance,
  AndroidStyle,
  type Event,
  EventType,
  type NotificationAndroid,
} from 'react-native-notify-kit';

import type { Conversation, Press, Push, PushPayload } from './notificationTypes';
import { isIoS } from './os';

const look: NotificationAndroid = {
  smallIcon: 'notification_icon',
  sound: 'default',
  showTimestamp: true,
  pressAction: { id: 'default' },
};

const critical = (name: string) => ({
  id: 'critical',
  name,
  importance: AndroidImportance.HIGH,
  sound: 'default',
  vibration: true,
});

/** Android's grouped notifications: one for each chat, and one that sums them up. */
export async function showConversations(conversations: Conversation[], summary: string, sentTime: number) {
  await notifee.createChannels([
    critical('Zove Notifications'),
    { id: 'low', name: 'Group Notifications', importance: AndroidImportance.LOW },
    { id: 'importantR_1', name: 'Silent Notifications', importance: AndroidImportance.LOW, sound: 'default' },
  ]);
  await notifee.displayNotification({
    id: 'main-notification',
    title: 'New Message',
    subtitle: summary,
    android: {
      ...look,
      channelId: 'low',
      groupId: 'zove',
      groupSummary: true,
      groupAlertBehavior: AndroidGroupAlertBehavior.SUMMARY,
      timestamp: sentTime,
    },
  });
  // One that fails, as for its picture, hides none of the others.
  await Promise.allSettled(
    conversations.map(({ id, sender, messages, data, timestamp, color, isNew }) =>
      notifee.displayNotification({
        id,
        data,
        android: {
          ...look,
          channelId: isNew ? 'critical' : 'importantR_1',
          style: { type: AndroidStyle.MESSAGING, person: sender, messages },
          color,
          groupId: 'zove',
          groupAlertBehavior: AndroidGroupAlertBehavior.CHILDREN,
          importance: AndroidImportance.HIGH,
          timestamp,
        },
      }),
    ),
  );
}

export async function showNotification({ title, body, picture, data, sentTime }: Push) {
  if (isIoS) {
    const content = { title, body, data, sound: 'default' };
    await scheduleNotificationAsync({ content, trigger: null });
    return;
  }
  await notifee.createChannels([critical('Community Notifications')]);
  await notifee.displayNotification({
    title,
    body,
    data,
    android: {
      ...look,
      channelId: 'critical',
      ...(picture && { style: { type: AndroidStyle.BIGPICTURE, picture } }),
      color: '#000000',
      importance: AndroidImportance.HIGH,
      timestamp: sentTime,
    },
  });
}

/** Empties Android's tray of everything that the app has in it. */
export const cancelNotifications = () => notifee.cancelAllNotifications();

const pushTrigger = ({ trigger }: NotificationRequest) =>
  trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;

function payloadOf(request: NotificationRequest): PushPayload {
  // iOS keeps the payload with the trigger. The push service's own member has no place in a notification of the app.
  const { fcm_options, ...data } = pushTrigger(request)?.payload ?? request.content.data ?? {};
  return data;
}

/** Hears of pushes with a title or a text while the app is in front; otherwise the phone shows them itself. */
export function onPush(hear: (push: Push) => void) {
  setNotificationHandler({
    // Of what arrives in front only the app's own notifications show.
    handleNotification: async ({ request }) => {
      const isOwn = !pushTrigger(request);
      return { shouldShowBanner: isOwn, shouldShowList: isOwn, shouldPlaySound: isOwn, shouldSetBadge: false };
    },
  });
  addNotificationReceivedListener(({ request }) => {
    const trigger = pushTrigger(request);
    const message = trigger?.remoteMessage;
    // Android reports those without a text here too.
    if (!trigger || (message && !message.notification)) return;
    const { title, body } = request.content;
    hear({
      data: payloadOf(request),
      title: title ?? undefined,
      body: body ?? undefined,
      picture: message?.notification?.imageUrl ?? undefined,
      sentTime: message?.sentTime ?? Date.now(),
    });
  });
}

let hearPress: ((press: Press) => void) | undefined;

function pressed({ request }: NotificationResponse['notification']) {
  hearPress?.({ data: payloadOf(request), key: request.identifier });
}

function pressedOwn({ notification }: Event['detail']) {
  if (!notification) return;
  const { id, data, android } = notification;
  // The next notification of the same chat has the same id.
  hearPress?.({ data: data as PushPayload, id, key: `${id}/${android?.timestamp}` });
}

const followOwn = async ({ type, detail }: Event) => {
  if (type === EventType.PRESS) pressedOwn(detail);
};

// A press on one of the app's own notifications can start the app, which must know at once whom to tell.
if (!isIoS) notifee.onBackgroundEvent(followOwn);

/** Hears of pressed notifications, the one that started the app included. A press can be reported more than once. */
export function onPress(hear: (press: Press) => void) {
  hearPress = hear;
  addNotificationResponseReceivedListener(({ notification }) => pressed(notification));
  const launch = getLastNotificationResponse();
  if (launch) pressed(launch.notification);
  if (isIoS) return;
  notifee.onForegroundEvent((event) => void followOwn(event));
  notifee.getInitialNotification().then(
    (initial) => initial && pressedOwn(initial),
    (reason) => console.warn('The notification that started the app is unknown', reason),
  );
}
