import { StyleSheet } from 'react-native';

import type { TestimonialMedia } from '@/api/community/testimonials';
import { PostPlayer } from '@/components/player/PostPlayer';
import { palette } from '@/config/palette';
import { useAppSelector } from '@/state/store';

import { openFullScreen } from './fullScreen';

type Props = { media: TestimonialMedia; onFullScreen?: () => void };

export default function TestimonialVideo({ media, onFullScreen }: Props) {
  const { url, thumbnail_url } = media;
  const position = useAppSelector(({ feed }) => feed.feedVideosTimestamps[url]);
  return (
    <PostPlayer
      source={url}
      autoplay={false}
      currentTime={position}
      thumbnail={thumbnail_url}
      resizeMode="cover"
      customStyles={styles}
      onFullScreenPress={onFullScreen ?? ((currentTime) => openFullScreen(media, currentTime))}
    />
  );
}

const styles = StyleSheet.create({
  wrapper: StyleSheet.absoluteFill,
  seekBarBackground: { backgroundColor: palette.pureWhite },
  seekBarProgress: { backgroundColor: palette.live },
  seekBarKnob: { backgroundColor: palette.live },
});
