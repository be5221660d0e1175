import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { PostPlayer } from '@/components/player/PostPlayer';
import { palette } from '@/config/palette';
import { navigate } from '@/navigation/rootNavigation';
import type { Attachment } from '@/platform/chat/client';
import { useAppSelector } from '@/state/store';

type Props = { video: Attachment; onEnd: () => void; onClose?: () => void };

/** Video player that overlays the gallery. */
export default function GalleryVideo({ video, onEnd, onClose }: Props) {
  const { asset_url: playURL = '', thumb_url: thumbnailUrl } = video;
  const position = useAppSelector(({ feed }) => feed.feedVideosTimestamps[playURL]);
  return (
    <View style={StyleSheet.absoluteFill}>
      <PostPlayer
        source={playURL}
        currentTime={position}
        onEnd={onEnd}
        onFullScreenPress={(currentTime) => navigate('VideoPostFS', { playURL, thumbnailUrl, currentTime })}
      />
      {onClose && (
        <IconButton icon="close" label="Close video" color={palette.pureWhite} onPress={onClose} style={styles.close} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ close: { position: 'absolute', top: 0, end: 0 } });
