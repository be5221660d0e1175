import { Alert } from 'react-native';

import { reportCrash } from './crashReports';
import { restartApp } from './restart';
import { fetchUpdateSilently } from './scriptUpdate';

type Handler = (error: unknown, isFatal?: boolean) => void;
declare const ErrorUtils: { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void };

/** Reports a crash that the app caught, and looks for an update that may fix it: expo-updates only sees uncaught ones. */
export function handleCrash(error: unknown) {
  reportCrash(error);
  void fetchUpdateSilently();
}

/** In release builds, a fatal error offers a restart instead of closing the app. */
export function offerRestartOnFatalErrors() {
  if (__DEV__) return;
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    if (!isFatal) return;
    // If Sentry's own handler has reported this error, Sentry drops the duplicate.
    handleCrash(error);
    Alert.alert('This is unexpected!', 'We will need to restart the app.', [{ text: 'Restart', onPress: restartApp }]);
  });
}
