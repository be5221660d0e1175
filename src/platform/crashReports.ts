import { captureException, init, setUser } from '@sentry/react-native';

import { buildSettings } from './buildValues';
import { afterFirstPost } from './firstPost';

/** Errors we can't act on. A message that contains one of these isn't reported. */
const ignoreErrors = [
  'Row too big to fit into CursorWindow requiredPos=0, totalRows=1',
  "The 'navigation' object hasn't been initialized yet",
  "null is not an object (evaluating 's.default.getAdvertisingId')",
  'android.os.TransactionTooLargeException: data parcel size 2409208 bytes',
  "'notification.android.style' BigTextStyle: 'text' expected a valid string value.",
  'Install Error(-10): The app is not owned by any user on this device.',
  'User cancelled image selection',
  'timeout of 6000ms exceeded',
  'initial WS connection could not be established',
  'Network Error',
  'Failed to send',
];

/** Reports are attributed to `userId` until the next launch. */
export function startCrashReports(userId?: string) {
  if (!buildSettings.crashReportsUrl) return;
  init({ dsn: buildSettings.crashReportsUrl, sampleRate: 1, ignoreErrors });
  setUser(userId ? { id: userId } : null);
}

/** Errors that occur before crash reporting has started are sent once it has. */
export const reportError = (error: unknown) => void afterFirstPost().then(() => captureException(error));
