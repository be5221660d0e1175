import { PostPlayer } from '@/components/player/PostPlayer';
import { navigate } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

export default function CardPlayer({ source, poster }: { source: string; poster: string | undefined }) {
  const position = useAppSelector(({ feed }) => feed.feedVideosTimestamps[source]);
  return (
    <PostPlayer
      source={source}
      thumbnail={poster}
      resizeMode="cover"
      currentTime={position}
      controlsTimeout={3000}
      onFullScreenPress={(currentTime) =>
        navigate('VideoPostFS', { playURL: source, thumbnailUrl: poster, currentTime })
      }
    />
  );
}
