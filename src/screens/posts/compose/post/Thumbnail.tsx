import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Image } from '@/components/pictures/Image';
import { palette } from '@/config/palette';

export const CELL = 90;

export const Thumbnail = ({ uri, isVideo }: { uri: string | undefined; isVideo: boolean }) => (
  <View style={[styles.cell, isVideo && styles.dark]}>
    {!!uri && <Image source={uri} contentFit="cover" transition={150} style={StyleSheet.absoluteFill} />}
    {isVideo && (
      <View style={styles.mark}>
        <Ionicons name="videocam" size={14} color={palette.pureWhite} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  cell: { width: CELL, height: CELL, overflow: 'hidden', borderRadius: 8, backgroundColor: palette.itemSep },
  dark: { backgroundColor: palette.blackVarient },
  mark: {
    position: 'absolute',
    left: 6,
    bottom: 6,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
