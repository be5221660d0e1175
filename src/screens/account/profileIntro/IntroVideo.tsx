import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/IconButton';
import { VideoPlayer } from '@/components/player/VideoPlayer';

import { MARGIN, Note, RemoveMark } from './parts';

type Props = { uri: string; onRemove: () => void };

export const IntroVideo = ({ uri, onRemove }: Props) => (
  <View>
    <View style={styles.player}>
      <VideoPlayer video={{ uri }} videoWidth="100%" videoHeight={200} resizeMode="cover" paused={!useIsFocused()} />
      <IconButton icon={<RemoveMark />} label="Remove the video" onPress={onRemove} style={styles.remove} />
    </View>
    <Note>* It may take upto 1 minute after uploading a video to show up in player.</Note>
  </View>
);

const styles = StyleSheet.create({
  player: { marginHorizontal: -MARGIN },
  remove: { position: 'absolute', top: 0, right: 0 },
});
