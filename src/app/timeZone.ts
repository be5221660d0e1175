import { Alert, AppState } from 'react-native';

import { isAnythingUnsaved } from '@/components/forms/guard';
import { isAnythingRunning } from '@/components/useRunning';
import { DAY } from '@/lib/units';
import { restartApp } from '@/platform/restart';

const currentZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone;

/** Summer time can be all that two zones differ in. */
function haveSameTime(one: string, other: string) {
  const moments = [Date.now(), Date.now() + 182 * DAY].map((time) => new Date(time));
  return moments.every(
    (moment) =>
      moment.toLocaleString('en-US', { timeZone: one }) === moment.toLocaleString('en-US', { timeZone: other }),
  );
}

let startZone: string | undefined;

/** Call when a push has started the script: its window may open much later, after a journey. */
export const rememberTimeZone = () => void (startZone ??= currentZone());

/**
 * On phones, `Date` keeps the time zone from when the script started: Hermes caches it, and React Native never resets
 * that cache (0.88.2, facebook/hermes#1751). `Intl` asks the system. So after a journey the script restarts once
 * nothing is running, but first asks if that would lose anything.
 */
export function followTimeZone() {
  const zone = startZone ?? currentZone();
  let hasAsked = false;
  function check() {
    if (currentZone() === zone || haveSameTime(currentZone(), zone)) return;
    if (isAnythingRunning()) return;
    if (!isAnythingUnsaved()) return restartApp();
    if (hasAsked) return;
    hasAsked = true;
    Alert.alert(
      'Your time zone has changed',
      'Until the app restarts, it shows times in the old one. What you have typed is kept, but not what is still being sent.',
      [
        { text: 'Later', style: 'cancel' },
        { text: 'Restart', onPress: restartApp },
      ],
    );
  }
  check();
  AppState.addEventListener('change', (state) => state === 'active' && check());
}
