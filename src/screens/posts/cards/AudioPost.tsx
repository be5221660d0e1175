import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PostMedia } from '@/api/records';
import { pausePlay } from '@/components/audio/audioPlayer';
import { CustomAudioPlayer } from '@/components/audio/CustomAudioPlayer';

import type { BodyProps } from './card';
import { within } from './place';

function SoundFile({ id, file }: { id: string; file: PostMedia }) {
  useEffect(() => () => pausePlay(id), [id]);
  return <CustomAudioPlayer id={id} asset_url={file.url} audio_length={file.duration} showTimestamp />;
}

export const AudioPost = ({ item, place }: BodyProps) => (
  <View style={styles.files}>
    {item.media?.map((file, index) => (
      <SoundFile key={index} id={within(place, `${index} ${file.url}`)} file={file} />
    ))}
  </View>
);

const styles = StyleSheet.create({ files: { gap: 10, marginBottom: 8 } });
