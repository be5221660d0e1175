import { requireNativeModule } from 'expo-modules-core';
import { DeviceEventEmitter, Linking, NativeModules, Platform } from 'react-native';
import { EventType } from 'react-native-notify-kit';

import { buildConfig } from '@/config/build';
import { openByName } from '@/navigation/rootNavigation';

import { backend, pullDown, until, untilShown } from './screen';
import { phoneTest, startAt, untilOn, walk } from './walk';

const isIos = Platform.OS === 'ios';
const emit = (module: string, event: string, payload: object) => requireNativeModule(module).emit(event, payload);

describe('from outside the app', () => {
  phoneTest('the phone registers a Firebase token', async () => {
    await startAt({ navigator: 'main' });
    await until('the push token', () => backend.callsOf('updateFirebaseToken').length);
    expect(backend.callsOf('updateFirebaseToken')[0]!.body).toMatchObject({
      os_name: Platform.OS,
      token_type: 'fcm',
      token_value: isIos ? 'firebase-token-for-d0d0' : 'd0d0',
    });
  });

  phoneTest('only Android is told which requests it must not send again by itself', async () => {
    await startAt({ navigator: 'main' });
    const marks = (name: string) => backend.callsOf(name).map(({ headers }) => headers['sent-once']);
    await until('a change', () => marks('updateFirebaseToken').length);
    expect(marks('updateFirebaseToken')[0]).toBe(isIos ? undefined : 'true');
    expect(marks('fetchUserSettings')[0]).toBeUndefined();
  });

  phoneTest('a link opens its screen', async () => {
    await startAt({ navigator: 'main' });
    const url = `https://${buildConfig.deepLinkURL}/profile/member-asha`;
    jest.mocked(Linking.addEventListener).mock.calls.forEach(([, listener]) => listener({ url }));
    await untilOn('Profile');
    await untilShown('Asha Rao');
  });

  phoneTest('a push shows a notification, and pressing it opens its chat', async () => {
    await startAt({ navigator: 'main' });
    const data = {
      zove_channelID: 'group-free',
      zove_channelType: 'Groups',
      nt: 'New message',
      nm: 'See you on Friday',
    };
    const request = {
      identifier: 'push',
      content: { title: data.nt, body: data.nm, data: isIos ? null : data },
      trigger: { type: 'push', ...(isIos ? { payload: data } : { remoteMessage: { notification: {} } }) },
    };
    emit('ExpoNotificationsEmitter', 'onDidReceiveNotification', { request });

    const show = isIos
      ? requireNativeModule('ExpoNotificationScheduler').scheduleNotificationAsync
      : NativeModules.NotifeeApiModule.displayNotification;
    await until('the notification', () => JSON.stringify(show.mock.calls).includes(data.nm));

    const [first, content] = show.mock.lastCall;
    if (isIos) {
      const notification = { request: { identifier: first, content, trigger: null } };
      emit('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', { notification });
    } else {
      DeviceEventEmitter.emit('app.notifee.notification-event', {
        type: EventType.PRESS,
        detail: { notification: first },
      });
    }
    await untilOn('GroupChat');
    await untilShown('Investors lounge');
  });

  phoneTest('a friend who joins the app later shows among the contacts after a pull', async () => {
    // Another member than in the tests below, which expect no contacts.
    await startAt({ navigator: 'main', as: 'moderator' });
    const { Contact } = requireNativeModule('ExpoContactsNext');
    const [friend] = await Contact.getAllDetails();
    openByName('AddChannelSubscribersExisting', { channelID: 'channel-public', channelType: 'BroadcastChannel' });
    await untilShown('None of your contacts is on Zove yet.');
    backend.state.members.find(({ id }) => id === 'member-asha')!.phone = friend.phones[0].number.replace(/ /g, '');
    pullDown();
    await untilShown('On Zove as Asha Rao');
  });
});

walk('signIn', 'main', 'tabs');
