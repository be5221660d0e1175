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
import type { StyleProp, ViewStyle } from 'react-native';

import { browserVideo } from '@/platform/browserVideo';

import type { VideoHandle } from './playback';

type Props = {
  /** Gets nothing once the player is gone. Must stay the same function. */
  onAttach: (handle: VideoHandle | null) => void;
  uri: string;
  paused: boolean;
  muted: boolean;
  rate: number;
  contentFit: VideoContentFit;
  style?: StyleProp<ViewStyle>;
  onLoad: (duration: number) => void;
  onProgress: (currentTime: number) => void;
  onEnd: () => void;
  onError: () => void;
};

type Settings = Partial<Pick<VideoPlayer, 'currentTime' | 'muted' | 'playbackRate' | 'timeUpdateEventInterval'>>;

const change = (player: VideoPlayer, settings: Settings) => void Object.assign(player, settings);

/** The platform's player, without controls. */
export function VideoElement(props: Props) {
  const { onAttach, uri, paused, muted, rate, contentFit, style, onLoad, onProgress, onEnd, onError } = props;
  const player = useVideoPlayer(browserVideo.plays(uri) ? { uri } : null, (made) =>
    change(made, { timeUpdateEventInterval: 0.25 }),
  );
  const view = useRef<ComponentRef<typeof VideoView> & { nativeRef: RefObject<unknown> }>(null);
  const isLoaded = useRef(false);

  const fail = useEffectEvent(() => onError());
  useLayoutEffect(() => browserVideo.attach(view.current?.nativeRef.current, uri, () => fail()), [uri]);

  useEffect(() => {
    onAttach({ seek: (seconds) => change(player, { currentTime: seconds }), replay: () => player.replay() });
    return () => onAttach(null);
  }, [player, onAttach]);

  // In the browser the events would outlive the player. A phone's player is still alive in a layout effect's end.
  useLayoutEffect(() => () => change(player, { timeUpdateEventInterval: 0 }), [player]);

  useEffect(() => change(player, { muted, playbackRate: rate }), [player, muted, rate]);
  useEffect(() => (paused ? player.pause() : player.play()), [player, paused]);

  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onError();
    if (status !== 'readyToPlay' || isLoaded.current) return;
    isLoaded.current = true;
    onLoad(player.duration);
    if (!paused) player.play();
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => onProgress(currentTime));
  useEventListener(player, 'playToEnd', onEnd);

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
