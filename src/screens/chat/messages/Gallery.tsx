import Ionicons from '@expo/vector-icons/Ionicons';
import { lazy, Suspense, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Image } from '@/components/pictures/Image';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import type { Attachment } from '@/platform/chat/client';

import { useConversation } from '../conversation/context';
import { pictureHeight, pictureOf } from './drawing';
import { FRAME, RowButton, useRow } from './row';
import { TimeLine } from './TimeLine';

const GalleryVideo = lazy(() => import('./GalleryVideo'));

const MOST = 4;
const GAP = 2;
const NONE = -1;

const isVideo = (attachment?: Attachment) => attachment?.type === 'video';

type TileProps = { attachment: Attachment; place: string; rest: number; onPress: () => void };

function Tile({ attachment, place, rest, onPress }: TileProps) {
  const { theme } = useRow();
  const [isLoaded, setIsLoaded] = useState(false);
  const plays = isVideo(attachment);
  return (
    <RowButton
      aria-label={(plays ? 'Play video' : 'Picture') + place}
      onPress={onPress}
      style={[styles.tile, { backgroundColor: plays ? palette.blackVar : theme.placeholder }]}
    >
      {!plays && !isLoaded && <Ionicons name="image-outline" size={32} color={palette.gray} />}
      <Image
        source={pictureOf(attachment)}
        transition={150}
        onLoad={() => setIsLoaded(true)}
        style={StyleSheet.absoluteFill}
      />
      {rest > 0 && (
        <View style={styles.more}>
          <Text style={styles.rest}>{`+${rest}`}</Text>
        </View>
      )}
      {plays && !rest && (
        <View style={styles.play}>
          <Ionicons name="play" size={26} color={palette.pureWhite} style={styles.arrow} />
        </View>
      )}
    </RowButton>
  );
}

/** Grid of pictures and videos, sized before they load. A playing video covers the whole grid. */
export function Gallery({ media }: { media: Attachment[] }) {
  const { showPictures } = useConversation();
  const { theme } = useRow();
  const [playing, setPlaying] = useState(NONE);
  const video = media[playing];

  const width = theme.bubbleWidth - 2 * FRAME;
  const half = Math.floor((width - GAP) / 2);
  const height = media.length === 1 ? pictureHeight(media[0]!, width) : media.length === 2 ? half * 1.25 : width;

  function open(index: number) {
    if (isVideo(media[index])) return setPlaying(index);
    const pictures = media.filter((one) => !isVideo(one)).map((one) => pictureOf(one) ?? '');
    showPictures(pictures, index - (media.length - pictures.length));
  }

  const tiles = media
    .slice(0, MOST)
    .map((one, index) => (
      <Tile
        key={index}
        attachment={one}
        place={media.length > 1 ? ` ${index + 1} of ${media.length}` : ''}
        rest={index === MOST - 1 ? media.length - MOST : 0}
        onPress={() => open(index)}
      />
    ));
  // With three tiles, the first gets its own row.
  const inFirstRow = tiles.length === 3 ? 1 : 2;

  return (
    <View style={[styles.grid, { width, height }]}>
      <View collapsable={false} style={styles.tiles} aria-hidden={!!video}>
        <View style={styles.line}>{tiles.slice(0, inFirstRow)}</View>
        {tiles.length > 2 && <View style={styles.line}>{tiles.slice(inFirstRow)}</View>}
      </View>
      <TimeLine onPicture style={styles.time} />
      {video && (
        <Suspense>
          <GalleryVideo
            video={video}
            onEnd={() => setPlaying(isVideo(media[playing + 1]) ? playing + 1 : NONE)}
            onClose={media.length > 1 ? () => setPlaying(NONE) : undefined}
          />
        </Suspense>
      )}
    </View>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  grid: { overflow: 'hidden', borderRadius: 12 },
  tiles: { flex: 1, gap: GAP },
  line: { flex: 1, flexDirection: 'row', gap: GAP },
  tile: { flex: 1, ...centred },
  more: { ...StyleSheet.absoluteFill, ...centred, backgroundColor: palette.pictureShade },
  rest: { ...fontStyles.CircularStdMedium, fontSize: 28, color: palette.pureWhite },
  play: { ...centred, width: 52, height: 52, borderRadius: 26, backgroundColor: palette.pictureShade },
  arrow: { marginLeft: 3 },
  time: { position: 'absolute', end: 6, bottom: 6 },
});
