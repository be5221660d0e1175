import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { LockedFile, LockedImage, LockedMessageRecord, LockedVideo } from '@/api/account/lockedMessages';
import { Touchable } from '@/components/buttons/Touchable';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Image } from '@/components/pictures/Image';
import ImageViewer from '@/components/pictures/ImageViewer';
import { useWindowWidth } from '@/components/sizes';
import { palette } from '@/config/palette';

import { attachmentsOf, hasAttachments, keyOf } from '../attachments/attachmentRules';
import { Card, CARD_PADDING, FeedDescription, Notice, useCardWidth } from './cardParts';
import { CreatorRow } from './CreatorRow';
import { FeedMediaAudio } from './FeedMediaAudio';
import { FileTile, PositionTag, VideoTile } from './tiles';

const Pages = ({ children }: { children: ReactNode }) => (
  <ScrollView horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
    {children}
  </ScrollView>
);

function FeedMediaImageCarousel({ images }: { images: LockedImage[] }) {
  const [viewed, setViewed] = useState<number>();
  const width = useCardWidth();
  return (
    <View>
      <Pages>
        {images.map((image, index) => (
          <Touchable key={keyOf(image)} label={`View image ${index + 1}`} onPress={() => setViewed(index)}>
            <Image source={image.url} contentFit="contain" transition={150} style={[styles.image, { width }]} />
            <PositionTag word="Image" index={index} count={images.length} />
          </Touchable>
        ))}
      </Pages>
      {viewed !== undefined && (
        <ImageViewer pictures={images.map(({ url }) => url)} start={viewed} onClose={() => setViewed(undefined)} />
      )}
    </View>
  );
}

function FeedMediaVideo({ videos }: { videos: LockedVideo[] }) {
  const size = { width: useCardWidth(), height: 200 };
  return (
    <Pages>
      {videos.map((video, index) => (
        <VideoTile key={keyOf(video)} video={video} label={`Play video ${index + 1}`} style={size}>
          <PositionTag word="Video" index={index} count={videos.length} />
        </VideoTile>
      ))}
    </Pages>
  );
}

function FeedMediaFile({ files }: { files: LockedFile[] }) {
  const size = { width: Math.max(125, useWindowWidth() / 3), minHeight: 200 };
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.files}>
      {files.map((file, index) => (
        <FileTile
          key={keyOf(file)}
          file={file}
          label={`Open file ${index + 1}`}
          onPress={() => void openLinkOrWarn(file.url)}
          style={size}
        >
          <PositionTag word="File" index={index} count={files.length} />
        </FileTile>
      ))}
    </ScrollView>
  );
}

/** The unlocked content of a locked message or a free product. */
export function FeedCard({ item }: { item: Partial<LockedMessageRecord> }) {
  const media = attachmentsOf(item);
  return (
    <Card>
      {item.messageExpired && item.expire_message_public_flag && !item.isOwner && (
        <Notice text="This message is expired and made public by message owner." color="#E0F2F1" />
      )}
      <CreatorRow item={item} />
      <FeedDescription text={item.locked_message_text} />
      {hasAttachments(media) && (
        <View style={styles.media}>
          {media.image.length > 0 && <FeedMediaImageCarousel images={media.image} />}
          {media.video.length > 0 && <FeedMediaVideo videos={media.video} />}
          {media.audio.length > 0 && <FeedMediaAudio clips={media.audio} />}
          {media.file.length > 0 && <FeedMediaFile files={media.file} />}
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  media: { gap: 24, marginHorizontal: -CARD_PADDING },
  image: { height: 500, backgroundColor: palette.black },
  files: { gap: 15, paddingHorizontal: CARD_PADDING },
});
