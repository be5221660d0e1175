import { Asset } from 'expo-asset';
import { useWindowDimensions, View } from 'react-native';

import { VideoPlayer } from '@/components/player/VideoPlayer';

import clip from '../media/clip.mp4';
import { pictures } from './pictures';
import { layout } from './pieces';

export function Video() {
  const { width } = useWindowDimensions();
  const { localUri, uri } = Asset.fromModule(clip);
  return (
    <View style={[layout.fill, layout.middle]}>
      {/* `hideControls` also removes full screen, which would cover the strip. */}
      <VideoPlayer
        video={{ uri: localUri ?? uri }}
        thumbnail={pictures.hills}
        resizeMode="cover"
        videoWidth={width}
        videoHeight={(width * 9) / 16}
        autoplay
        muted
        hideControls
      />
    </View>
  );
}
