import { StyleSheet, Text, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { Image } from '@/components/pictures/Image';
import { PlayMark } from '@/components/player/PlayMark';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { Section } from '@/features/selling/Section';
import { convertSecondsToHumanReadableFormat } from '@/lib/format/words';
import { navigate } from '@/navigation/rootNavigation';
import { sendEvent } from '@/state/analytics';

import { recordingsFrom, type Webinar } from './webinarRules';

export function Recordings({ webinar: { record, recordings }, refCode = '' }: { webinar: Webinar; refCode?: string }) {
  if (!recordings.length) return null;

  function play(index: number) {
    navigate('VideoPlayerScreen', { videos: recordingsFrom(recordings, index) });
    sendEvent('Opened Webinar Recording', {
      Refcode: refCode,
      Title: record.title ?? '',
      Panelist: [...(record.panelist_data ?? [])],
      Recording: index,
    });
  }

  return (
    <Section icon="film" title="Recordings">
      {recordings.map((recording, index) => {
        const { url, imageUrl, duration } = recording ?? {};
        if (!url && !imageUrl) return <View key={index} style={styles.frame} />;
        return (
          <Touchable
            key={index}
            label={`Play recording ${index + 1}`}
            disabled={!url}
            onPress={() => play(index)}
            style={styles.frame}
          >
            <Image source={imageUrl} contentFit="contain" style={StyleSheet.absoluteFill} />
            <PlayMark />
            {duration ? <Text style={styles.duration}>{convertSecondsToHumanReadableFormat(duration)}</Text> : null}
          </Touchable>
        );
      })}
    </Section>
  );
}

const styles = StyleSheet.create({
  frame: { height: 140, overflow: 'hidden', borderRadius: 12, backgroundColor: palette.black },
  duration: {
    ...textStyles.caption,
    position: 'absolute',
    right: 8,
    bottom: 8,
    paddingHorizontal: 8,
    paddingVertical: 4,
    overflow: 'hidden',
    borderRadius: 8,
    color: palette.pureWhite,
    backgroundColor: palette.labelBg,
  },
});
