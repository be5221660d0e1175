import { useEffect } from 'react';
import { AppState } from 'react-native';

import { closeSound } from '@/components/audio/audioPlayer';
import { leaveAll } from '@/components/forms/guard';
import { pauseVideo } from '@/components/player/videoPlayerRef';
import { reportError } from '@/platform/crashReports';
import { afterFirstPost } from '@/platform/firstPost';
import { onPush } from '@/platform/notifications';
import { onSilentPush } from '@/platform/silentPushes';

import { rememberTimeZone } from './timeZone';

const receiver = () => import('@/state/notifications/receive');

/** Runs at bundle load: the OS can start the app headless for a push. */
export function receiveNotifications() {
  onPush((push) => void receiver().then(({ handleNotificationForeground }) => handleNotificationForeground(push)));
  onSilentPush(async (push) => {
    rememberTimeZone();
    await (await receiver()).handleNotificationKilled(push);
  });
}

function stopSoundAndVideos() {
  closeSound();
  pauseVideo();
}

async function followPresses() {
  await afterFirstPost();
  const { initializeCommunityNotificationListener, requestNotifications } =
    await import('@/state/notifications/listeners');
  requestNotifications();
  initializeCommunityNotificationListener(leaveAll);
}

/** Call from the home: tapped notifications open their screens over it. */
export function usePushNotifications() {
  useEffect(() => void followPresses().catch(reportError), []);
  useEffect(() => {
    // So that nothing still plays when a notification reopens the app. Audio lessons go on in the background. An iPhone
    // is only "inactive" while its Control Centre is open.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background') stopSoundAndVideos();
    });
    return () => subscription.remove();
  }, []);
}
