import { useEffect } from 'react';
import { AppState } from 'react-native';

import { videoPlayerRef } from '@/components/player/videoPlayerRef';
import { onPush } from '@/platform/notifications';
import { isIoS } from '@/platform/os';
import { onSilentPush } from '@/platform/silentPushes';
import { initializeCommunityNotificationListener, requestNotifications } from '@/state/notifications/listeners';
import { handleNotificationForeground, handleNotificationKilled } from '@/state/notifications/receive';

/** Runs as the script loads: the phone starts it for a push alone. */
export function receiveNotifications() {
  onPush((push) => void handleNotificationForeground(push));
  onSilentPush(handleNotificationKilled);
}

const pauseVideo = () => videoPlayerRef.current?.isPlaying && videoPlayerRef.current.pause();

/** For the home: pressed notifications open over it. */
export function usePushNotifications() {
  useEffect(() => {
    requestNotifications();
    initializeCommunityNotificationListener();
  }, []);
  useEffect(() => {
    if (isIoS) return;
    // Whoever comes back by a notification hears nothing of the video that was left.
    const subscription = AppState.addEventListener('change', pauseVideo);
    return () => subscription.remove();
  }, []);
}
