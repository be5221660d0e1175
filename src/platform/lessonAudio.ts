// A long track that keeps playing in the background, with lock-screen controls (media keys in a browser).
import { Asset } from 'expo-asset';

import { beginAudioSession } from './audioSession';
import { isIoS } from './os';

export type TrackStatus = {
  /** Undefined while buffering, when the player doesn't say whether it will go on. */
  isPlaying?: boolean;
  /** Both in seconds. The duration is 0 while unknown. */
  position: number;
  duration: number;
  didFinish: boolean;
};

export type NowPlaying = { title?: string; artist?: string; /** A bundled picture. */ artwork: number };

type Listener = { onStatus: (status: TrackStatus) => void; onError: () => void };

/** Starts loading. `onStatus` is first called when the track is ready. */
export async function openTrack(uri: string, { artwork, ...words }: NowPlaying, listener: Listener) {
  const { createAudioPlayer, setAudioModeAsync } = await import('expo-audio');
  const setMode = (shouldPlayInBackground: boolean) =>
    setAudioModeAsync({
      playsInSilentMode: true,
      allowsRecording: false,
      interruptionMode: 'doNotMix',
      shouldRouteThroughEarpiece: false,
      shouldPlayInBackground,
    }).catch(() => {});
  // The lock screen needs a URL. On Android, `fromModule` returns a bundled picture as a bare resource name that counts
  // as downloaded; the copy is written to a file.
  const picture = await new Asset(Asset.fromModule(artwork)).downloadAsync().catch(() => undefined);
  await setMode(true);

  const player = createAudioPlayer({ uri }, { updateInterval: 1000 });
  let rate = 1;
  const subscription = player.addListener('playbackStatusUpdate', (status) => {
    if (status.error) return listener.onError();
    if (!status.isLoaded && !status.didJustFinish) return;
    // An iPhone goes on with what a call or lost headphones have paused, also if the member has left the lesson since
    // (expo-audio 58.0.12).
    if (isIoS && status.playing && !isOnLockScreen) return player.pause();
    // After a call, iOS goes on at normal speed (expo-audio 58.0.12).
    if (isIoS && status.playing && status.playbackRate !== rate) player.setPlaybackRate(rate, 'high');
    listener.onStatus({
      // In browsers `status.playing` is false during a seek.
      isPlaying: status.isBuffering ? undefined : player.playing,
      position: status.currentTime,
      duration: Number.isFinite(status.duration) ? status.duration : 0,
      didFinish: status.didJustFinish,
    });
  });

  // Kept while paused, because "play" on the lock screen goes on without the script.
  let endSession: (() => void) | undefined;
  let isOnLockScreen = false;
  function leaveLockScreen() {
    if (isOnLockScreen) player.clearLockScreenControls();
    isOnLockScreen = false;
  }

  return {
    play() {
      // Other sound may have changed the mode since the track was opened.
      void setMode(true);
      if (!isOnLockScreen) {
        const metadata = { ...words, artworkUrl: picture?.localUri ?? undefined };
        player.setActiveForLockScreen(true, metadata, { showSeekForward: true, showSeekBackward: true });
      }
      isOnLockScreen = true;
      endSession ??= beginAudioSession();
      player.play();
    },
    pause: () => player.pause(),
    seek: (seconds: number) => void player.seekTo(seconds).catch(() => {}),
    setRate(next: number) {
      rate = next;
      player.setPlaybackRate(rate, 'high');
    },
    setMuted: (isMuted: boolean) => void (player.muted = isMuted),
    leaveLockScreen,
    close() {
      subscription.remove();
      leaveLockScreen();
      player.pause();
      player.remove();
      player.release();
      endSession?.();
      void setMode(false);
    },
  };
}

export type Track = Awaited<ReturnType<typeof openTrack>>;
