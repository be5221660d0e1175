import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';

import { App } from '@/app/App';
import { startInFrame } from '@/platform/frame';

startInFrame(() => {
  AppRegistry.registerComponent('Zove', () => App);
  registerRootComponent(App);
});
