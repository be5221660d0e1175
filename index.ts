import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';

import { App } from '@/app/App';
import { receiveNotifications } from '@/app/notifications';
import { startInFrame } from '@/platform/frame';

receiveNotifications();
startInFrame(() => {
  AppRegistry.registerComponent('Zove', () => App);
  registerRootComponent(App);
});
