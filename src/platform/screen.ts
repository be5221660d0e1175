import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { StatusBar } from 'react-native';

/** Restores portrait orientation and the status bar after a full-screen video. */
export function showUpright() {
  StatusBar.setHidden(false, 'fade');
  lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {});
}

export function showSideways() {
  StatusBar.setHidden(true, 'fade');
  lockAsync(OrientationLock.LANDSCAPE).catch(() => {});
}
