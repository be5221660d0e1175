import { BackHandler } from 'react-native';

/** The newest listener is asked first; true keeps the others from hearing. */
export function onBackKey(listener: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

/** A phone's back key goes back a screen by itself. */
export const followBrowserBack: (goBack: () => boolean) => void = () => {};
