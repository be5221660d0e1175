import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { setStatusBarHidden } from 'expo-status-bar';

/** Undoes what a full-screen video needs. */
export function showUpright() {
  setStatusBarHidden(false, 'fade');
  lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {});
}

export function showSideways() {
  setStatusBarHidden(true, 'fade');
  lockAsync(OrientationLock.LANDSCAPE).catch(() => {});
}
