import { useEffect } from 'react';
import { AppState } from 'react-native';

import { cleanRecorder } from '@/components/audio/audioPlayer';
import { pauseVideo } from '@/components/player/videoPlayerRef';
import { reportError } from '@/platform/crashReports';
import { afterFirstPost } from '@/platform/firstPost';
import { onPush } from '@/platform/notifications';
import { onSilentPush } from '@/platform/silentPushes';

const receiver = () => import('@/state/notifications/receive');

/** Runs as the script loads: the phone starts it for a push alone. */
export function receiveNotifications() {
  onPush((push) => void receiver().then(({ handleNotificationForeground }) => handleNotificationForeground(push)));
  onSilentPush(async (push) => (await receiver()).handleNotificationKilled(push));
}

function stopAllAudioAndVideos() {
  cleanRecorder();
  pauseVideo();
}

async function followPresses() {
  await afterFirstPost();
  const { initializeCommunityNotificationListener, requestNotifications } =
    await import('@/state/notifications/listeners');
  requestNotifications();
  initializeCommunityNotificationListener();
}

/** For the home: pressed notifications open over it. */
export function usePushNotifications() {
  useEffect(() => void followPresses().catch(reportError), []);
  useEffect(() => {
    // Whoever comes back by a notification hears nothing of the sound or video that was left.
    const subscription = AppState.addEventListener('change', stopAllAudioAndVideos);
    return () => subscription.remove();
  }, []);
}
