/*
 * Draws a video's picture with its overlays as absolutely placed layers. Later layers lie over
 * earlier ones, so the veil darkens the picture but not the mark or the tags. As it has no size of
 * its own, the parent must have one.
 */
import { StyleSheet, View } from 'react-native';

import { Image } from '@/components/pictures/Image';
import { PlayMark } from '@/components/player/PlayMark';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { convertSecondsToHumanReadableFormat } from '@/lib/format/words';

type Props = {
  /**
   * Null, undefined and an empty string alike leave the dark ground in place of a picture.
   */
  picture: string | null | undefined;
  /**
   * Left out, it draws neither the play mark nor the tag.
   */
  mark?: 'play' | 'processing';
  /** Seconds. */
  duration?: number;
  /** Darkens the picture. */
  isVeiled?: boolean;
};

/** Fills its parent with a video's picture and overlays. */
export const Poster = ({ picture, mark, duration, isVeiled = false }: Props) => (
  // Behind a picture, a dark ground would show at rounded corners.
  <View style={[StyleSheet.absoluteFill, !picture && styles.ground]}>
    {picture ? <Image source={picture} style={StyleSheet.absoluteFill} /> : null}
    {isVeiled && <View style={styles.veil} />}
    {mark === 'play' && <PlayMark />}
    {mark === 'processing' && <Text style={[styles.tag, styles.processing]}>Processing</Text>}
    {duration ? (
      <Text style={[styles.tag, styles.duration]}>{convertSecondsToHumanReadableFormat(duration)}</Text>
    ) : null}
  </View>
);

/**
 * Both tags sit 8 from the right edge, one at the top and one at the bottom, so they can appear
 * together without overlapping on a normal-sized poster. overflow is hidden so that the background
 * follows the rounded corners.
 */
const styles = StyleSheet.create({
  ground: { backgroundColor: palette.blackVar },
  veil: { ...StyleSheet.absoluteFill, opacity: 0.3, backgroundColor: palette.black },
  tag: {
    ...textStyles.caption,
    position: 'absolute',
    right: 8,
    paddingHorizontal: 8,
    paddingVertical: 4,
    overflow: 'hidden',
    borderRadius: 8,
    color: palette.pureWhite,
  },
  processing: { top: 8, backgroundColor: palette.blue },
  duration: { bottom: 8, backgroundColor: palette.labelBg },
});
