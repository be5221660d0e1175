import Ionicons from '@expo/vector-icons/Ionicons';
import { lazy, Suspense, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { IntroMediaItem } from '@/api/community/communities';
import { Touchable } from '@/components/buttons/Touchable';
import { Image } from '@/components/pictures/Image';
import { palette } from '@/config/palette';
import { navigate } from '@/navigation/rootNavigation';

const ImageViewer = lazy(() => import('@/components/pictures/ImageViewer'));

/** A community's pictures and videos. In a preview, presses do nothing. */
export function MediaStrip({ items, isPreview }: { items: IntroMediaItem[]; isPreview: boolean }) {
  const [picture, setPicture] = useState<string>();

  function renderItem({ type = '', image_url, video_url: videoUrl, thumbnail_url }: IntroMediaItem, index: number) {
    const isImage = type.includes('image');
    if (isImage ? !image_url : !type.includes('video')) return null;
    const open = () => (isImage ? setPicture(image_url) : navigate('VideoPlayerScreen', { videos: [{ videoUrl }] }));
    return (
      <Touchable
        key={index}
        label={`${isImage ? 'Picture' : 'Video'} ${index + 1}`}
        onPress={() => !isPreview && open()}
        style={[styles.item, { width: isImage ? 140 : 190 }]}
      >
        <Image source={isImage ? image_url : thumbnail_url} contentFit="cover" style={StyleSheet.absoluteFill} />
        {!isImage && (
          <View style={styles.play}>
            <Ionicons name="play" size={22} color={palette.pureWhite} />
          </View>
        )}
      </Touchable>
    );
  }

  return (
    <View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {items.map(renderItem)}
      </ScrollView>
      <Suspense>{!!picture && <ImageViewer pictures={[picture]} onClose={() => setPicture(undefined)} />}</Suspense>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8, paddingHorizontal: 16 },
  item: {
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: palette.grayVar3,
  },
  play: { padding: 10, borderRadius: 22, backgroundColor: palette.pictureShade },
});
