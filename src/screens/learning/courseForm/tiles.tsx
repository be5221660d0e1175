import Ionicons from '@expo/vector-icons/Ionicons';
import { type ReactNode, useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';

import type { CourseIntro } from '@/api/account/courses';
import { AddBox } from '@/components/buttons/AddBox';
import { RemoveButton } from '@/components/buttons/RemoveButton';
import { Touchable } from '@/components/buttons/Touchable';
import type { IconName } from '@/components/icons';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { ActionSheet } from '@/components/overlays/ActionSheet';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import type { VideoEntry } from '@/navigation/params/learning';
import { navigate } from '@/navigation/rootNavigation';

import { Poster } from '../course/Poster';
import type { FormLesson } from './courseForm';

const EmptyTile = ({ label, icon, onPress }: { label: string; icon: IconName; onPress: () => void }) => (
  <AddBox
    label={label}
    icon={icon}
    onPress={() => {
      Keyboard.dismiss();
      onPress();
    }}
    style={[styles.tile, styles.empty]}
  />
);

type FilledProps = { verb: string; noun: string; onPress: () => void; onRemove: () => void; children: ReactNode };

const FilledTile = ({ verb, noun, onPress, onRemove, children }: FilledProps) => (
  <View style={styles.tile}>
    <Touchable label={`${verb} ${noun}`} onPress={onPress} style={styles.content}>
      {children}
    </Touchable>
    <RemoveButton label={`Remove ${noun}`} onPress={onRemove} />
  </View>
);

type VideoProps = { noun: string; video: VideoEntry; picture: string | null | undefined; onRemove: () => void };

const VideoTile = ({ noun, video, picture, onRemove }: VideoProps) => (
  <FilledTile
    verb="Play"
    noun={noun}
    onPress={() => navigate('VideoPlayerScreen', { videos: [video] })}
    onRemove={onRemove}
  >
    <Poster picture={picture} mark="play" duration={video.duration} />
  </FilledTile>
);

type IntroProps = { intro: CourseIntro; onTrailer: () => void; onCover: () => void; onRemove: () => void };

export function IntroTile({ intro: { url, imageUrl, duration }, onTrailer, onCover, onRemove }: IntroProps) {
  const [isChoosing, setIsChoosing] = useState(false);

  function openActionSheet() {
    Keyboard.dismiss();
    setIsChoosing(true);
  }

  return (
    <View style={styles.row}>
      {url ? (
        <VideoTile
          noun="trailer"
          video={{ videoUrl: url, title: 'Trailer', duration }}
          picture={imageUrl}
          onRemove={onRemove}
        />
      ) : imageUrl ? (
        <FilledTile verb="Replace" noun="cover" onPress={openActionSheet} onRemove={onRemove}>
          <Poster picture={imageUrl} />
        </FilledTile>
      ) : (
        <EmptyTile label="Upload your course cover image/trailer" icon="videocam-outline" onPress={openActionSheet} />
      )}
      {isChoosing && (
        <ActionSheet
          actions={[
            { label: 'Upload trailer', icon: 'videocam-outline', run: onTrailer },
            { label: 'Upload cover pic', icon: 'image-outline', run: onCover },
            { label: 'Cancel', icon: 'close', isDestructive: true, run: () => {} },
          ]}
          onEnd={() => setIsChoosing(false)}
        />
      )}
    </View>
  );
}

type LessonProps = {
  lesson: FormLesson;
  /** "Lesson" and its number. */
  name: string;
  isProcessing: boolean;
  onChange: (lesson: FormLesson) => void;
  onVideo: () => void;
  onFile: () => void;
};

export function LessonTiles({ lesson, name, isProcessing, onChange, onVideo, onFile }: LessonProps) {
  const { videoUrl, imageUrl, duration, fileUrl, fileName } = lesson;
  return (
    <View style={styles.row}>
      {!videoUrl ? (
        <EmptyTile label="Upload video" icon="videocam-outline" onPress={onVideo} />
      ) : isProcessing ? (
        <View style={styles.tile}>
          <Poster picture={imageUrl} mark="processing" />
        </View>
      ) : (
        <VideoTile
          noun={`video of ${name}`}
          video={{ videoUrl, title: name, duration }}
          picture={imageUrl}
          onRemove={() => onChange({ ...lesson, videoUrl: '', imageUrl: '' })}
        />
      )}
      {fileUrl ? (
        <FilledTile
          verb="Open"
          noun={`file of ${name}`}
          onPress={() => void openLinkOrWarn(fileUrl)}
          onRemove={() => onChange({ ...lesson, fileUrl: '' })}
        >
          <Ionicons name="download-outline" size={32} color={palette.pureWhite} />
          <Text numberOfLines={1} style={styles.fileName}>
            {fileName}
          </Text>
        </FilledTile>
      ) : (
        <EmptyTile label="Upload file" icon="document-outline" onPress={onFile} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  tile: { flex: 1, height: 150, overflow: 'hidden', borderRadius: 12 },
  empty: { gap: 8 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, backgroundColor: palette.black },
  fileName: {
    ...textStyles.note,
    alignSelf: 'stretch',
    marginHorizontal: 8,
    textAlign: 'center',
    color: palette.pureWhite,
  },
});
