import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AddBox } from '@/components/buttons/AddBox';
import { Button } from '@/components/buttons/Button';
import { RemoveButton } from '@/components/buttons/RemoveButton';
import { Touchable } from '@/components/buttons/Touchable';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { FormGroup } from '@/components/forms/FormGroup';
import { useUnsaved } from '@/components/forms/guard';
import type { IconName } from '@/components/icons';
import { showErrorToast } from '@/components/messages/toast';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { AddingFiles } from '@/components/pictures/AddingFiles';
import { Image } from '@/components/pictures/Image';
import { UploadOverlay } from '@/components/pictures/UploadOverlay';
import { whilePicking } from '@/components/pictures/whilePicking';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { useSignal } from '@/lib/signal';
import { navigate } from '@/navigation/rootNavigation';
import { CameraRefused, pickPicturesAndVideos, shrinkPicture, takePhoto, takeVideo } from '@/platform/media';
import type { PickedFile } from '@/platform/types';

import {
  type IntroEntry,
  type IntroMedia,
  type IntroUploader,
  isVideo,
  MOST_ENTRIES,
  refusalOf,
  type Source,
} from './introMedia';

type Way = {
  label: string;
  icon: IconName;
  source: Source;
  /** What the camera will deliver, so that a full list is refused before it opens. */
  type?: string;
  pick: () => Promise<PickedFile[] | PickedFile | undefined>;
};

const WAYS: Way[] = [
  {
    label: 'Photo Library',
    icon: 'images-outline',
    source: 'library',
    pick: () => pickPicturesAndVideos(MOST_ENTRIES),
  },
  { label: 'Take a Photo', icon: 'camera-outline', source: 'camera', type: 'image', pick: () => takePhoto('square') },
  { label: 'Take a Video', icon: 'videocam-outline', source: 'camera', type: 'video', pick: takeVideo },
];

/** Scales a photo: to 600 pixels from the camera, to fit 3000 × 4000 from the library. Falls back to the original. */
function scaled(file: PickedFile, source: Source) {
  const scale = Math.min(3000 / file.width, 4000 / file.height);
  if (isVideo(file) || (source === 'library' && !(scale < 1))) return file;
  const [side, quality] = source === 'camera' ? [600, 0.5] : [Math.floor(scale * Math.max(file.width, file.height)), 1];
  return shrinkPicture(file, undefined, side, quality).catch(() => file);
}

function UploadState({ name, uploader: { state, retry } }: { name: string; uploader: IntroUploader }) {
  return <UploadOverlay name={name} upload={{ ...useSignal(state), retry }} />;
}

type TileProps = { entry: IntroEntry; number: number; onView: (uri: string) => void; onRemove: () => void };

function Tile({ entry: { shown, record, uploader }, number, onView, onRemove }: TileProps) {
  const plays = isVideo(shown);
  const name = `${plays ? 'video' : 'photo'} ${number}`;
  const open = () =>
    plays ? navigate('VideoPlayerScreen', { videos: [{ videoUrl: shown.video_url }] }) : onView(shown.image_url ?? '');
  return (
    <View style={[styles.tile, plays && styles.video]}>
      <Touchable label={`Open ${name}`} onPress={open} style={styles.centred}>
        <Image source={(plays ? shown.thumbnail_url : shown.image_url) || undefined} style={StyleSheet.absoluteFill} />
        {plays && record && (
          <View style={styles.play}>
            <Ionicons name="play" size={20} color={palette.pureWhite} />
          </View>
        )}
      </Touchable>
      {uploader && <UploadState name={name} uploader={uploader} />}
      <RemoveButton label={`Remove ${name}`} color={palette.labelBg} onPress={onRemove} />
    </View>
  );
}

export function IntroMediaField({ media, onView }: { media: IntroMedia; onView: (uri: string) => void }) {
  const entries = useSignal(media.entries);
  const alert = useSignal(media.alert);
  const { visible, open, close } = useSheet();
  const isPicking = useRef(false);
  const [waitsForFiles, setWaitsForFiles] = useState(false);
  useUnsaved(waitsForFiles && 'uploading');
  // What arrives after the member has left isn't wanted any more.
  useEffect(() => () => void (isPicking.current = false), []);

  async function add({ source, type, pick }: Way) {
    const listed = () => media.entries.get().map(({ shown }) => shown);
    if (source === 'camera') close();
    const full = type && refusalOf(listed(), [{ type }], source);
    if (full) return media.alert.set(full);
    if (isPicking.current) return;
    isPicking.current = true;
    const picked = await whilePicking(pick, setWaitsForFiles).catch((error: unknown) => {
      if (error instanceof CameraRefused) showErrorToast('Allow camera access in your settings to use the camera.');
    });
    if (!isPicking.current) return;
    isPicking.current = false;
    const files = picked ? [picked].flat() : [];
    if (!files.length) return;
    const refusal = refusalOf(listed(), files, source);
    if (refusal) return media.alert.set(refusal);
    media.add(files, (file) => scaled(file, source));
    close();
  }

  const hasRoom = entries.length > 0 && entries.length < MOST_ENTRIES;
  return (
    <FormGroup title="Intro Media" action={hasRoom && <Button label="Upload Media" onPress={open} quiet />}>
      <Text style={textStyles.note}>
        You can add up-to 5 videos (Max 1 min per video) and 5 images (Max 10 mb/image)
      </Text>
      {entries.length ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.strip}
          contentContainerStyle={styles.tiles}
        >
          {entries.map((entry, index) => (
            <Tile
              key={entry.id}
              entry={entry}
              number={index + 1}
              onView={onView}
              onRemove={() => media.remove(entry)}
            />
          ))}
        </ScrollView>
      ) : (
        <AddBox label="Add Media" onPress={open} />
      )}
      {waitsForFiles && <AddingFiles />}
      <Sheet label="Upload intro media" visible={visible} onClose={close}>
        <Text accessibilityRole="header" style={styles.title}>
          Upload intro media
        </Text>
        {WAYS.map((way) => (
          <Touchable key={way.label} label={way.label} highlight onPress={() => void add(way)} style={styles.way}>
            <Ionicons name={way.icon} size={24} color={palette.grayLight} />
            <Text style={textStyles.body}>{way.label}</Text>
          </Touchable>
        ))}
        {waitsForFiles && <AddingFiles />}
      </Sheet>
      {alert && <CustomPortal visible mainText={alert} doneText="OK" hideDialog={() => media.alert.set(undefined)} />}
    </FormGroup>
  );
}

const styles = StyleSheet.create({
  strip: { marginHorizontal: -16 },
  tiles: { gap: 8, paddingHorizontal: 16 },
  tile: { width: 140, height: 100, overflow: 'hidden', borderRadius: 8, backgroundColor: palette.grayVar3 },
  video: { width: 190 },
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  play: { padding: 10, borderRadius: 24, backgroundColor: palette.pictureShade },
  title: { ...textStyles.heading, marginHorizontal: 16, marginBottom: 8 },
  way: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16 },
});
