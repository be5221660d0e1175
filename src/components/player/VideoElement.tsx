import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoContentFit, type VideoPlayer, VideoView } from 'expo-video';
import {
  type ComponentProps,
  type ComponentRef,
  type RefObject,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
} from 'react';
import { AppState, type AppStateStatus, type StyleProp, type ViewStyle } from 'react-native';

import { holdAudioSession } from '@/platform/audioSession';
import { browserVideo } from '@/platform/browserVideo';
import { onHeadphonesLost } from '@/platform/headphones';

import { useRunning } from '../useRunning';
import type { VideoHandle } from './playback';

type Props = {
  /** Called with null on unmount. Must be a stable function. */
  onAttach: (handle: VideoHandle | null) => void;
  uri: string;
  paused: boolean;
  muted: boolean;
  /** From 0 to 1. */
  volume?: number;
  rate: number;
  /** Applied once, when the native player is created. */
  settings?: Partial<VideoPlayer>;
  contentFit: VideoContentFit;
  style?: StyleProp<ViewStyle>;
  onLoad: (duration: number) => void;
  onProgress: (currentTime: number) => void;
  onEnd: () => void;
  /** Called when something external, such as a call, may have paused the video. */
  onInterrupted: () => void;
  onError: (error?: unknown) => void;
};

const change = (player: VideoPlayer, settings: Partial<VideoPlayer>) => void Object.assign(player, settings);

/** Sets the rate only when playing: on some phones, setting it starts a paused video. */
function drive(player: VideoPlayer, paused: boolean, playbackRate: number) {
  if (paused) return player.pause();
  change(player, { playbackRate });
  player.play();
}

/** The native video view, without controls. */
export function VideoElement(props: Props) {
  const { onAttach, uri, paused, muted, volume = 1, rate, settings, contentFit, style } = props;
  const { onLoad, onProgress, onEnd, onInterrupted, onError } = props;
  const source = { uri, contentType: uri.includes('.m3u8') ? 'hls' : 'auto' } as const;
  const player = useVideoPlayer(browserVideo.plays(uri) ? source : null, (made) =>
    change(made, { timeUpdateEventInterval: 0.25, preservesPitch: true, audioMixingMode: 'auto', ...settings }),
  );
  const view = useRef<ComponentRef<typeof VideoView> & { nativeRef: RefObject<unknown> }>(null);
  const isLoaded = useRef(false);
  useRunning(!paused);

  const fail = useEffectEvent(() => onError());
  useEffect(() => browserVideo.attach(view.current?.nativeRef.current, uri, () => fail()), [uri]);

  useEffect(() => {
    onAttach({
      seek: (seconds) => change(player, { currentTime: seconds }),
      replay: () => player.replay(),
      isPlaying: () => player.playing || player.status !== 'readyToPlay',
    });
    return () => onAttach(null);
  }, [player, onAttach]);

  // Stop time updates, which outlive the player in browsers. A layout effect cleans up before the native release.
  useLayoutEffect(() => () => change(player, { timeUpdateEventInterval: 0 }), [player]);

  useEffect(() => {
    if (!uri) fail();
  }, [uri]);

  useEffect(() => change(player, { muted, volume }), [player, muted, volume]);
  useEffect(() => drive(player, paused, rate), [player, paused, rate]);
  useEffect(() => (paused ? undefined : holdAudioSession()), [paused]);
  // On Android, the video would go on aloud (expo-video 58.0.14).
  useEffect(() => (paused ? undefined : onHeadphonesLost(() => player.pause())), [player, paused]);

  // Resume on return to the foreground: phones pause video in the background.
  const comeBack = useEffectEvent((state: AppStateStatus) => {
    if (state === 'active') drive(player, paused, rate);
  });
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => comeBack(state));
    return () => subscription.remove();
  }, []);

  useEventListener(player, 'statusChange', ({ status, error }) => {
    if (status === 'error') onError(error);
    if (status !== 'readyToPlay' || isLoaded.current) return;
    isLoaded.current = true;
    onLoad(player.duration);
    drive(player, paused, rate);
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => onProgress(currentTime));
  useEventListener(player, 'playToEnd', onEnd);
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    if (isPlaying || paused) return;
    // Wait first: seeking and reaching the end also cause a brief pause.
    setTimeout(() => {
      if (AppState.currentState === 'active') onInterrupted();
    }, 500);
  });

  return (
    <VideoView
      ref={view}
      player={player as ComponentProps<typeof VideoView>['player']}
      nativeControls={false}
      playsInline
      contentFit={contentFit}
      style={style}
    />
  );
}
