import type { ImageProps } from 'expo-image';
import type { VideoContentFit } from 'expo-video';
import { type Ref, useEffect, useImperativeHandle, useLayoutEffect, useState } from 'react';
import { type DimensionValue, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useSignal } from '@/lib/signal';
import { showUpright } from '@/platform/screen';

import { cleanRecorder } from '../audio/audioPlayer';
import { Image } from '../pictures/Image';
import { Controls, type ControlStyles, PlayButton } from './Controls';
import { Playback, type PlaybackHost } from './playback';
import { RateSheet } from './RateSheet';
import { VideoElement } from './VideoElement';
import { pauseVideo } from './videoPlayerRef';

type BoxStyle = StyleProp<ViewStyle>;

type Props = PlaybackHost & {
  /** Lets the parent control playback and read its state. */
  ref?: Ref<Playback>;
  video?: { uri: string };
  thumbnail?: ImageProps['source'];
  endThumbnail?: ImageProps['source'];
  videoWidth?: DimensionValue;
  videoHeight?: DimensionValue;
  /** Forces a pause, regardless of the player's own state. */
  paused?: boolean;
  muted?: boolean;
  resizeMode?: VideoContentFit;
  isFullScreen?: boolean;
  /** Hides the bottom row (mute, seek bar, full screen). */
  hideControls?: boolean;
  style?: BoxStyle;
  customStyles?: ControlStyles & {
    wrapper?: BoxStyle;
    videoWrapper?: BoxStyle;
    video?: BoxStyle;
    thumbnail?: BoxStyle;
  };
};

function Player(props: Props) {
  const { ref, video, thumbnail, endThumbnail, videoWidth = 1280, videoHeight = 720, resizeMode = 'contain' } = props;
  const { paused = false, muted, isFullScreen = false, hideControls = false, style, customStyles = {} } = props;
  const [playback] = useState(() => new Playback(props));
  const { isStarted, isPlaying, hasEnded, isMuted, isChoosingRate, rate, attempt } = useSignal(playback.state);

  useImperativeHandle(ref, () => playback, [playback]);
  useLayoutEffect(() => playback.setHost(props));
  useEffect(() => {
    const unmount = playback.mount();
    return () => {
      unmount();
      showUpright();
    };
  }, [playback]);

  const isRunning = isPlaying && !paused;
  useEffect(() => {
    if (!isRunning) return;
    cleanRecorder();
    pauseVideo(playback);
  }, [isRunning, playback]);

  const size = { width: videoWidth, height: videoHeight };

  if (!isFullScreen && !isStarted) {
    const poster = (hasEnded && endThumbnail) || thumbnail;
    return (
      <View style={customStyles.wrapper}>
        <Pressable
          accessible={false}
          onPress={() => playback.pressPlayButton()}
          style={[styles.dark, styles.middle, style, customStyles.thumbnail, size]}
        >
          {poster && <Image source={poster} contentFit={resizeMode} transition={150} style={StyleSheet.absoluteFill} />}
          <PlayButton playback={playback} size={32} style={customStyles.playArrow} />
        </Pressable>
      </View>
    );
  }

  return (
    <View style={customStyles.wrapper}>
      <View style={[styles.dark, customStyles.videoWrapper, size]}>
        <VideoElement
          key={attempt}
          onAttach={playback.attach}
          uri={video?.uri ?? ''}
          paused={!isRunning}
          muted={!!muted || isMuted}
          rate={rate}
          contentFit={resizeMode}
          style={[style, customStyles.video, size]}
          onLoad={(duration) => playback.loaded(duration)}
          onProgress={(seconds) => playback.progressed(seconds)}
          onEnd={() => playback.ended()}
          onInterrupted={() => playback.interrupted()}
          onError={() => playback.failed()}
        />
        <Controls
          playback={playback}
          isFullScreen={isFullScreen}
          isHeld={paused}
          isMuteFixed={!!muted}
          hidesBottomRow={hideControls}
          customStyles={customStyles}
          onBackPress={props.onBackPress}
        />
        {isFullScreen && (
          <RateSheet visible={isChoosingRate} rate={rate} onClose={(choice) => playback.closeRates(choice)} />
        )}
      </View>
    </View>
  );
}

/**
 * A video that shows its poster until started. The parent stores the position and opens full screen. Playing silences
 * the app's audio and the feed's other videos. A new URI, as in a recycled row, remounts the player.
 */
export const VideoPlayer = (props: Props) => <Player key={props.video?.uri} {...props} />;

const styles = StyleSheet.create({
  dark: { backgroundColor: 'black', overflow: 'hidden' },
  middle: { alignItems: 'center', justifyContent: 'center' },
});
