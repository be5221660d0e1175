import { useFocusEffect } from '@react-navigation/native';
import { type ComponentProps, useCallback, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { setFeedVideoTimestamp } from '@/state/slices/feed';
import { store } from '@/state/store';

import type { Playback } from './playback';
import { VideoPlayer } from './VideoPlayer';
import { holdVideoPlayer } from './videoPlayerRef';

type Props = ComponentProps<typeof VideoPlayer> & { source: string };

/** Fills its container and autoplays. Card and full screen share the playback position, keyed by `source`. */
export function PostPlayer({ source, ...player }: Props) {
  const playback = useRef<Playback>(null);
  useEffect(() => holdVideoPlayer(playback.current), [source]);
  // Pause when the screen loses focus.
  useFocusEffect(useCallback(() => () => playback.current?.pause(), []));
  return (
    <VideoPlayer
      ref={playback}
      video={{ uri: source }}
      videoWidth="100%"
      videoHeight="100%"
      autoplay
      endWithThumbnail
      saveVideoTimeStamp={(timestamp) => store.dispatch(setFeedVideoTimestamp({ url: source, timestamp }))}
      customStyles={{ wrapper: StyleSheet.absoluteFill }}
      {...player}
    />
  );
}
