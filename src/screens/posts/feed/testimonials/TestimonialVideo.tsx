import { StyleSheet } from 'react-native';

import type { TestimonialMedia } from '@/api/community/testimonials';
import { PostPlayer } from '@/components/player/PostPlayer';
import { height, width } from '@/components/sizes';
import { palette } from '@/config/palette';
import { navigate } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

export default function TestimonialVideo({ url, thumbnail_url }: TestimonialMedia) {
  const position = useAppSelector(({ feed }) => feed.feedVideosTimestamps[url]);
  return (
    <PostPlayer
      source={url}
      autoplay={false}
      currentTime={position}
      thumbnail={thumbnail_url}
      resizeMode="cover"
      customStyles={styles}
      onFullScreenPress={(currentTime) =>
        navigate('VideoPostFS', { playURL: url, thumbnailUrl: thumbnail_url, currentTime, height, width })
      }
    />
  );
}

const styles = StyleSheet.create({
  wrapper: StyleSheet.absoluteFill,
  seekBarBackground: { backgroundColor: palette.pureWhite },
  seekBarProgress: { backgroundColor: palette.live },
  seekBarKnob: { backgroundColor: palette.live },
});
