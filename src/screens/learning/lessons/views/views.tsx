// The text, document, live class and video views. Each mounts anew for every lesson.
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { Touchable } from '@/components/buttons/Touchable';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { navigate } from '@/navigation/rootNavigation';

import { Fact, ProgressTrack } from '../../cohort/parts';
import { Poster } from '../../course/Poster';
import { completeLesson, isCompleteNow } from '../lessonActions';
import { classOf, endOf, extensionOf, type Place, playerParams, startOf } from '../lessonRules';
import { FileCard, LessonBody, LinkedText, useStoredPosition } from './parts';

type Props = { place: Place };

function useCompletionOnEntry(place: Place, applies: () => boolean | undefined) {
  const report = useEffectEvent(() => applies() && completeLesson(place));
  useEffect(() => void report(), []);
}

export function TextLesson({ place }: Props) {
  useCompletionOnEntry(place, () => !isCompleteNow(place));
  return (
    <LessonBody title={place.lesson.title}>
      <LinkedText text={place.lesson.description} />
    </LessonBody>
  );
}

export function DocLesson({ place }: Props) {
  useCompletionOnEntry(place, () => true);
  const {
    document_url: uri,
    document_name: title,
    is_document_downloadable: canDownload = true,
  } = place.lesson.document_obj ?? {};
  const extension = extensionOf(uri);
  const isPdf = extension === 'pdf';

  function openDoc() {
    if (isPdf) navigate('PDFPreview', { uri, canDownload, title });
    else void openLinkOrWarn(uri);
    if (!isCompleteNow(place)) void completeLesson(place);
  }

  return (
    <LessonBody title={place.lesson.title}>
      {uri ? (
        <>
          <Text style={textStyles.note}>Resources Attached</Text>
          <FileCard
            name={title?.slice(0, 25)}
            kind={extension.length > 4 ? 'FILE' : extension.toUpperCase() || 'FILE'}
            showsDownload={canDownload && !isPdf}
            onPress={openDoc}
          />
        </>
      ) : null}
    </LessonBody>
  );
}

export function LiveClassLesson({ place }: Props) {
  const { title, description, is_webinar_ended: isProcessing, live_class_obj: liveClass } = place.lesson;
  useCompletionOnEntry(place, () => liveClass?.is_webinar_ended && !liveClass.share_recording);
  const start = startOf(liveClass?.start_datetime);
  const { link, button, note } = classOf(place);
  const end = endOf(place.lesson);
  return (
    <LessonBody title={title}>
      {start && (
        <View style={styles.when}>
          <Fact icon="calendar-outline" text={`Date: ${start.date}`} />
          <Fact icon="time-outline" text={`Time: ${start.time}`} />
        </View>
      )}
      {end ? (
        <View style={[styles.wide, styles.end]}>
          <Text style={textStyles.label}>{end.title}</Text>
          {end.note && <Text style={textStyles.note}>{end.note}</Text>}
        </View>
      ) : (
        <>
          <Button label={button} disabled={!link} onPress={() => void openLinkOrWarn(link)} />
          <Text style={textStyles.caption}>{note}</Text>
        </>
      )}
      {description ? (
        <View>
          <Text role="heading" style={textStyles.label}>
            {isProcessing ? 'Post class message' : 'Pre class message'}
          </Text>
          <LinkedText text={description} />
        </View>
      ) : null}
    </LessonBody>
  );
}

export function VideoLesson({ place }: Props) {
  const position = useStoredPosition(place);
  const { title = '', video_obj: { video_url, thumbnail, duration } = {} } = place.lesson;
  const poster = <Poster picture={thumbnail} mark={video_url ? 'play' : undefined} isVeiled />;
  return (
    <>
      <LessonBody title={title} />
      {video_url ? (
        <Touchable
          label={`Play ${title}`}
          onPress={() => navigate('VideoPlayerScreen', playerParams(place, position))}
          style={styles.wide}
        >
          {poster}
        </Touchable>
      ) : (
        <View style={styles.wide}>{poster}</View>
      )}
      <ProgressTrack position={position} duration={duration} />
    </>
  );
}

const styles = StyleSheet.create({
  when: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
  wide: { width: '100%', aspectRatio: 16 / 9 },
  end: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 12,
    backgroundColor: palette.grayVar3,
  },
});
