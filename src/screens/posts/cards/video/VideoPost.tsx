import Ionicons from '@expo/vector-icons/Ionicons';
import { lazy, Suspense, useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { cleanRecorder } from '@/components/audio/audioPlayer';
import { IconButton } from '@/components/buttons/IconButton';
import { Image } from '@/components/pictures/Image';
import { pauseVideo } from '@/components/player/videoPlayerRef';
import { palette } from '@/config/palette';
import { setVideo } from '@/state/slices/feed';
import { store, useAppSelector } from '@/state/store';

import { type BodyProps, useMediaWidth, useMostMediaHeight, wholeHeight } from '../card';
import { readPlace } from '../place';
import { keepVideo, videoSource } from './keptVideos';

const CardPlayer = lazy(() => import('./CardPlayer'));

const livePlace = () => store.getState().feed.currentVideo;

const met = new Set<string>();

/** On a video's first render, queues its download and pauses any other video. */
function meet(address: string, activityId: string) {
  const key = `${activityId} ${address}`;
  if (met.has(key)) return;
  met.add(key);
  keepVideo(address, activityId);
  if (readPlace(livePlace()).activityId !== activityId) pauseVideo();
}

type LiveProps = { address: string; activityId: string; poster: string | undefined; place: string };

function LiveVideo({ address, activityId, poster, place }: LiveProps) {
  const [source, setSource] = useState<string>();
  useEffect(() => void videoSource(address, activityId).then(setSource), [address, activityId]);
  // Clear the current video on unmount, so it doesn't autoplay when the post is mounted again.
  useEffect(() => () => void (livePlace() === place && store.dispatch(setVideo(null))), [place]);

  const spinner = <ActivityIndicator accessibilityLabel="Loading" size="large" color={palette.pureWhite} />;
  return (
    // Swallows presses, so they don't reach the post around the player.
    <Pressable accessible={false} tabIndex={-1} onPress={() => {}} style={[StyleSheet.absoluteFill, styles.middle]}>
      <Suspense fallback={spinner}>
        {source === undefined ? spinner : <CardPlayer source={source} address={address} poster={poster} />}
      </Suspense>
    </Pressable>
  );
}

/** Shows the poster until the video is played, and again when another video starts. */
export function VideoPost({ item, isShare, place }: BodyProps) {
  const { url = '', thumbnail_url, metadata, orientation } = item.media?.[0] ?? {};
  const isLive = useAppSelector(({ feed }) => feed.currentVideo === place);
  useEffect(() => meet(url, item.activity_id), [url, item.activity_id]);

  const width = useMediaWidth(isShare);
  const most = useMostMediaHeight();
  const whole =
    wholeHeight(width, metadata?.aspect_ratio) ?? (orientation === 'landscape' ? width * (9 / 16) : Infinity);

  function play() {
    cleanRecorder();
    store.dispatch(setVideo(place));
  }

  return (
    <View style={[styles.box, styles.middle, { width, height: Math.min(whole, most) }]}>
      {!!thumbnail_url && <Image source={{ uri: thumbnail_url }} transition={150} style={StyleSheet.absoluteFill} />}
      {isLive ? (
        <LiveVideo address={url} activityId={item.activity_id} poster={thumbnail_url} place={place} />
      ) : (
        <IconButton
          icon={<Ionicons name="play" size={24} color={palette.pureWhite} style={styles.arrow} />}
          label="Play video"
          onPress={play}
          style={styles.play}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginTop: 2, marginBottom: 16, backgroundColor: palette.black },
  middle: { alignItems: 'center', justifyContent: 'center' },
  play: {
    width: 50,
    height: 50,
    borderWidth: 2,
    borderRadius: 25,
    borderColor: palette.pureWhite,
    backgroundColor: palette.black,
  },
  // Optical centring: the play triangle needs a nudge to the right.
  arrow: { marginLeft: 3 },
});
