import { useQuery } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import type { LessonPlayback } from './lessonPlayback';
import { formatOf, parseCues, textAt } from './subtitles';

/** Uses plain `fetch`, so that the session token isn't sent to the file's host. */
async function fetchCues(file: string) {
  const response = await fetch(file);
  if (!response.ok) throw new Error(`Subtitles failed with status ${response.status}`);
  return parseCues(await response.text(), formatOf(file));
}

type Props = {
  file: string;
  playback: LessonPlayback;
  /** Places the text above the bottom bar instead of at the edge. */
  raised: boolean;
  hidden: boolean;
};

/** Renders nothing if the file fails to load. */
export function SubtitlesComp({ file, playback: { position }, raised, hidden }: Props) {
  const { data: cues } = useQuery({
    queryKey: ['subtitles', file],
    queryFn: () => fetchCues(file),
    enabled: !!formatOf(file),
    staleTime: Infinity,
  });
  const second = useSyncExternalStore(position.subscribe, () => Math.floor(position.get()));
  const text = cues && textAt(cues, second);
  if (hidden || !text) return null;
  return (
    <View style={[styles.box, { bottom: raised ? 80 : 12 }]}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { position: 'absolute', alignSelf: 'center', maxWidth: '92%', backgroundColor: 'grey' },
  text: {
    ...textStyles.body,
    paddingVertical: 6,
    paddingHorizontal: 25,
    textAlign: 'center',
    color: palette.pureWhite,
    backgroundColor: '#00000099',
    textShadowColor: palette.black,
    textShadowOffset: { width: 2, height: 2 },
    textShadowRadius: 2,
  },
});
