import { Alert } from 'react-native';

import { restartApp } from './restart';

type Handler = (error: unknown, isFatal?: boolean) => void;
declare const ErrorUtils: { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void };

/** Outside development a fault that the app can't go on from offers a restart, where the phone would close the app. */
export function offerRestartOnFatalErrors() {
  if (__DEV__) return;
  ErrorUtils.setGlobalHandler((_error, isFatal) => {
    if (!isFatal) return;
    Alert.alert('This is unexpected!', 'We will need to restart the app.', [{ text: 'Restart', onPress: restartApp }]);
  });
}
