import { useEffect } from 'react';
import { AppState } from 'react-native';

import { cleanRecorder } from '@/components/audio/audioPlayer';
import { pauseVideo } from '@/components/player/videoPlayerRef';
import { afterFirstPost } from '@/platform/firstPost';
import { onPush } from '@/platform/notifications';
import { onSilentPush } from '@/platform/silentPushes';
import { initializeCommunityNotificationListener, requestNotifications } from '@/state/notifications/listeners';
import { handleNotificationForeground, handleNotificationKilled } from '@/state/notifications/receive';

/** Runs as the script loads: the phone starts it for a push alone. */
export function receiveNotifications() {
  onPush((push) => void handleNotificationForeground(push));
  onSilentPush(handleNotificationKilled);
}

function stopAllAudioAndVideos() {
  cleanRecorder();
  pauseVideo();
}

/** For the home: pressed notifications open over it. */
export function usePushNotifications() {
  useEffect(() => {
    void afterFirstPost().then(requestNotifications);
    initializeCommunityNotificationListener();
  }, []);
  useEffect(() => {
    // Whoever comes back by a notification hears nothing of the sound or video that was left.
    const subscription = AppState.addEventListener('change', stopAllAudioAndVideos);
    return () => subscription.remove();
  }, []);
}
