import { PostPlayer } from '@/components/player/PostPlayer';
import { navigate } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

type Props = { source: string; address: string; poster: string | undefined };

export default function CardPlayer({ source, address, poster }: Props) {
  // The video may have been streamed the last time.
  const position = useAppSelector(({ feed: { feedVideosTimestamps: saved } }) => saved[source] ?? saved[address]);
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
