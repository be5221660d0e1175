// Tiles that the content card and the attachment editor share.
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import type { LockedFile, LockedVideo } from '@/api/account/lockedMessages';
import { Touchable } from '@/components/buttons/Touchable';
import { Image } from '@/components/pictures/Image';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { navigate } from '@/navigation/rootNavigation';

import { shownFileName } from '../attachments/attachmentRules';

type Position = { word: string; index: number; count: number; isLeft?: boolean };

export const PositionTag = ({ word, index, count, isLeft }: Position) => (
  <Text style={[styles.tag, isLeft ? styles.left : styles.right]}>{`${word}   ${index + 1}/${count}`}</Text>
);

type Tile = { label: string; style: StyleProp<ViewStyle>; children?: ReactNode };

export const VideoTile = ({ video, label, style, children }: Tile & { video: LockedVideo }) => (
  <Touchable
    label={label}
    onPress={() => navigate('VideoPlayerScreen', { videos: [{ videoUrl: video.url }] })}
    style={[styles.video, style]}
  >
    {!!video.imageurl && <Image source={video.imageurl} contentFit="cover" style={StyleSheet.absoluteFill} />}
    <View style={styles.play}>
      <Ionicons name="play" size={32} color={palette.pureWhite} />
    </View>
    {children}
  </Touchable>
);

export const FileTile = ({
  file,
  label,
  style,
  onPress,
  children,
}: Tile & { file: LockedFile; onPress: () => void }) => (
  <Touchable label={`${label} ${shownFileName(file)}`.trim()} onPress={onPress} style={[styles.file, style]}>
    <Ionicons name="cloud-download-outline" size={32} color={palette.black} />
    <Text numberOfLines={1} style={styles.fileName}>
      {shownFileName(file)}
    </Text>
    {children}
  </Touchable>
);

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  tag: {
    ...textStyles.caption,
    position: 'absolute',
    top: 8,
    pointerEvents: 'none',
    paddingHorizontal: 8,
    paddingVertical: 4,
    overflow: 'hidden',
    borderRadius: 12,
    color: palette.grayVar3,
    backgroundColor: palette.black,
  },
  left: { left: 8 },
  right: { right: 8 },
  video: { ...centred, overflow: 'hidden', backgroundColor: palette.black },
  play: { ...centred, width: 56, height: 48, borderRadius: 12, backgroundColor: palette.black },
  file: {
    ...centred,
    gap: 8,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 15,
    borderColor: palette.grayVar3,
    backgroundColor: '#F2ECFF',
  },
  fileName: { ...textStyles.caption, maxWidth: '100%', color: palette.textBlack },
});
