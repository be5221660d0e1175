import { BackHandler } from 'react-native';

/** Listens for the back button. The newest listener runs first; returning true stops propagation. */
export function onBackKey(listener: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

/** No-op: on phones, React Navigation handles the back button. */
export const followBrowserBack: (goBack: () => boolean) => void = () => {};
