import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { RemoveButton, RemoveMark } from '@/components/buttons/RemoveButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Image } from '@/components/pictures/Image';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { FeedMediaAudio } from '../content/FeedMediaAudio';
import { FileTile, VideoTile } from '../content/tiles';
import { keyOf, type PickedKind } from './attachmentRules';
import type { Editor } from './useAttachments';

function Strip({ editor, kind, children }: { editor: Editor; kind: PickedKind; children: ReactNode }) {
  const { length } = editor.lists[kind];
  if (!length) return null;
  return (
    <View style={styles.box}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {children}
        {length < editor.host.limit && (
          <Touchable label={`Add another ${kind}`} onPress={() => editor.pick(kind)} style={styles.add}>
            <Ionicons name="add-circle-outline" size={32} color={themeColors.primary_color} />
          </Touchable>
        )}
      </ScrollView>
    </View>
  );
}

const CornerMark = () => (
  <View style={styles.corner}>
    <RemoveMark />
  </View>
);

export function Previews({ editor }: { editor: Editor }) {
  const { lists, remove } = editor;
  return (
    <>
      <Strip editor={editor} kind="image">
        {lists.image.map((image, index) => (
          <Touchable key={keyOf(image)} label={`Remove image ${index + 1}`} onPress={() => remove('image', index)}>
            <Image source={image.url} contentFit="cover" style={styles.image} />
            <CornerMark />
          </Touchable>
        ))}
      </Strip>
      <Strip editor={editor} kind="video">
        {lists.video.map((video, index) => (
          <View key={keyOf(video)}>
            <VideoTile video={video} label={`Play video ${index + 1}`} style={styles.video} />
            <RemoveButton label={`Remove video ${index + 1}`} onPress={() => remove('video', index)} />
          </View>
        ))}
      </Strip>
      {lists.audio.length > 0 && (
        <View style={styles.box}>
          <FeedMediaAudio clips={lists.audio} onRemove={(index) => remove('audio', index)} />
        </View>
      )}
      <Strip editor={editor} kind="file">
        {lists.file.map((file, index) => (
          <FileTile
            key={keyOf(file)}
            file={file}
            label={`Remove file ${index + 1}`}
            onPress={() => remove('file', index)}
            style={styles.file}
          >
            <CornerMark />
          </FileTile>
        ))}
      </Strip>
    </>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', borderRadius: 12, backgroundColor: palette.itemSep },
  strip: { gap: 8, padding: 8 },
  image: { width: 94, height: 125, borderRadius: 8, backgroundColor: palette.gainsboro },
  video: { width: 200, height: 120, borderRadius: 8 },
  file: { width: 150, height: 150 },
  corner: { position: 'absolute', top: 6, right: 6 },
  add: {
    width: 94,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
    borderColor: palette.gray,
  },
});
