import { StyleSheet, View } from 'react-native';

import { VideoPlayer } from '@/components/player/VideoPlayer';
import { holdVideoPlayer } from '@/components/player/videoPlayerRef';
import { useWindowHeight, useWindowWidth } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { useBackKey } from '@/components/useBackKey';
import { createSignal, useSignal } from '@/lib/signal';
import { setFeedVideoTimestamp } from '@/state/slices/feed';
import { store, useAppSelector } from '@/state/store';

import { media, Sample } from './parts';

const inline = { videoWidth: '100%', videoHeight: 200, resizeMode: 'cover' } as const;
const bar = {
  seekBarBackground: { backgroundColor: 'white' },
  seekBarProgress: { backgroundColor: 'red' },
  seekBarKnob: { backgroundColor: 'red' },
};

/** Stores the position as the feed does, so that the inline and full-screen players share it. */
function useKeptPosition(url: string) {
  const kept = useAppSelector(({ feed }) => feed.feedVideosTimestamps[url] ?? 0);
  return [kept, (timestamp: number) => void store.dispatch(setFeedVideoTimestamp({ url, timestamp }))] as const;
}

const fullScreen = createSignal<{ url: string; from: number } | undefined>(undefined);
const leave = () => fullScreen.set(undefined);

/** Covers the whole page, like the full-screen route. */
export function FullScreenSample() {
  const shown = useSignal(fullScreen);
  return shown && <FullScreenVideo {...shown} />;
}

function FullScreenVideo({ url, from }: { url: string; from: number }) {
  const [, keep] = useKeptPosition(url);
  useBackKey(true, leave);
  return (
    <View style={styles.fullScreen}>
      <VideoPlayer
        video={{ uri: url }}
        isFullScreen
        autoplay
        currentTime={from}
        videoWidth={useWindowWidth()}
        videoHeight={useWindowHeight()}
        controlsTimeout={10_000}
        saveVideoTimeStamp={keep}
        onFullScreenPress={leave}
        onBackPress={leave}
        customStyles={bar}
      />
    </View>
  );
}

export function VideoSamples() {
  const url = media('video.mp4');
  const [kept, keep] = useKeptPosition(url);
  return (
    <>
      <Sample name="In the feed">
        <VideoPlayer
          {...inline}
          ref={holdVideoPlayer}
          video={{ uri: url }}
          thumbnail={media('picture.jpg')}
          currentTime={kept}
          controlsTimeout={10_000}
          endWithThumbnail
          saveVideoTimeStamp={keep}
          onFullScreenPress={(from) => fullScreen.set({ url, from })}
          customStyles={bar}
        />
        <Text>{`Kept: ${Math.round(kept)} s`}</Text>
      </Sample>
      <Sample name="A stream, without a poster">
        <VideoPlayer {...inline} video={{ uri: media('video.m3u8') }} muted disableControlsAutoHide />
      </Sample>
      <Sample name="A missing video">
        <VideoPlayer {...inline} video={{ uri: media('late/video.mp4') }} thumbnail={media('late/picture.jpg')} />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({ fullScreen: { ...StyleSheet.absoluteFill, backgroundColor: 'black' } });
