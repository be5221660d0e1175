import { useAssets } from 'expo-asset';
import { useWindowDimensions, View } from 'react-native';

import { VideoPlayer } from '@/components/player/VideoPlayer';

import clip from '../media/clip.mp4';
import { pictures } from './pictures';
import { layout } from './pieces';

export function Video() {
  const { width } = useWindowDimensions();
  // After a script update, the clip's address on Android is one that only `expo-asset` can read, so play its copy.
  const [files] = useAssets(clip);
  const uri = files?.[0]?.localUri;
  return (
    <View style={[layout.fill, layout.middle]}>
      {/* `hideControls` also removes full screen, which would cover the strip. */}
      {uri && (
        <VideoPlayer
          video={{ uri }}
          thumbnail={pictures.hills}
          resizeMode="cover"
          videoWidth={width}
          videoHeight={(width * 9) / 16}
          autoplay
          muted
          hideControls
        />
      )}
    </View>
  );
}
