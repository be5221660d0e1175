import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { RemoveButton } from '@/components/buttons/RemoveButton';
import { VideoPlayer } from '@/components/player/VideoPlayer';

import { MARGIN, Note } from './parts';

type Props = { uri: string; onRemove: () => void };

export const IntroVideo = ({ uri, onRemove }: Props) => (
  <View>
    <View style={styles.player}>
      <VideoPlayer video={{ uri }} videoWidth="100%" videoHeight={200} resizeMode="cover" paused={!useIsFocused()} />
      <RemoveButton label="Remove the video" onPress={onRemove} />
    </View>
    <Note>* It may take up to 1 minute after uploading a video to show up in player.</Note>
  </View>
);

const styles = StyleSheet.create({ player: { marginHorizontal: -MARGIN } });
