import { Alert } from 'react-native';

import { restartApp } from './restart';

type Handler = (error: unknown, isFatal?: boolean) => void;
declare const ErrorUtils: { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void };

/** In release builds, a fatal error offers a restart instead of closing the app. */
export function offerRestartOnFatalErrors() {
  if (__DEV__) return;
  ErrorUtils.setGlobalHandler((_error, isFatal) => {
    if (!isFatal) return;
    Alert.alert('This is unexpected!', 'We will need to restart the app.', [{ text: 'Restart', onPress: restartApp }]);
  });
}
