import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { setStatusBarHidden } from 'expo-status-bar';

/** Restores portrait orientation and the status bar after a full-screen video. */
export function showUpright() {
  setStatusBarHidden(false, 'fade');
  lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {});
}

export function showSideways() {
  setStatusBarHidden(true, 'fade');
  lockAsync(OrientationLock.LANDSCAPE).catch(() => {});
}
