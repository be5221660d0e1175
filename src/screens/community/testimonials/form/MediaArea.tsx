import Ionicons from '@expo/vector-icons/Ionicons';
import { lazy, Suspense } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import type { TestimonialMedia } from '@/api/community/testimonials';
import { Touchable } from '@/components/buttons/Touchable';
import type { IconName } from '@/components/icons';
import { Image } from '@/components/pictures/Image';
import { Loader } from '@/components/query/Loader';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import type { MediaKind } from './draft';

const TestimonialVideo = lazy(() => import('@/features/testimonials/TestimonialVideo'));

const LILAC = '#C3A4D7';

const VideoSvg = () => (
  <Svg width={53} height={48} viewBox="0 0 53 48">
    <Path
      fill={LILAC}
      fillRule="evenodd"
      d="M6 0h41a6 6 0 0 1 6 6v29H0V6a6 6 0 0 1 6-6zM21 9v18l15-9zM0 38h12l-5 10H6a6 6 0 0 1-6-6zM16 38h11l-5 10H11zM31 38h11l-5 10H26zM46 38h7v4a6 6 0 0 1-6 6h-6z"
    />
  </Svg>
);

type CornerProps = { icon: IconName; label: string; busy?: boolean; onPress: () => void; style: ViewStyle };

/** A small round button over the corner of a picture. */
export const CornerButton = ({ icon, label, busy, onPress, style }: CornerProps) => (
  <Touchable label={label} onPress={onPress} style={[styles.corner, style]}>
    <View style={styles.disc}>
      {busy ? (
        <ActivityIndicator accessibilityLabel="Uploading" color={themeColors.primary_color} />
      ) : (
        <Ionicons name={icon} size={18} color={palette.textBlack} />
      )}
    </View>
  </Touchable>
);

type Props = {
  kind: MediaKind;
  hint: string;
  isSquare: boolean;
  media?: TestimonialMedia;
  isUploading: boolean;
  onPick: () => void;
};

export function MediaArea({ kind, hint, isSquare, media, isUploading, onPick }: Props) {
  const isImage = kind === 'Image';
  const box = [styles.box, isSquare && styles.square];
  if (!media) {
    return (
      <Touchable label={`Upload ${kind}`} accessibilityHint={hint} onPress={onPick} style={[box, styles.empty]}>
        {isUploading ? (
          <Loader />
        ) : (
          <>
            {isImage ? <Ionicons name="image" size={48} color={LILAC} /> : <VideoSvg />}
            <Text style={styles.action}>{`Upload ${kind}`}</Text>
            <Text style={styles.hint}>{hint}</Text>
          </>
        )}
      </Touchable>
    );
  }
  return (
    <View style={[box, styles.filled]}>
      {isImage ? (
        <Image source={media.url} accessibilityLabel="Uploaded image" style={StyleSheet.absoluteFill} />
      ) : (
        <Suspense>
          <TestimonialVideo key={media.url} media={media} />
        </Suspense>
      )}
      <CornerButton
        icon={isImage ? 'close' : 'pencil'}
        label={`Replace ${kind.toLowerCase()}`}
        busy={isUploading}
        onPress={onPick}
        style={styles.replace}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 192, borderRadius: 12, overflow: 'hidden' },
  square: { width: 200, minHeight: 200, alignSelf: 'center' },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: LILAC,
    backgroundColor: palette.lightPrimary,
  },
  filled: { backgroundColor: palette.blackVar },
  action: { ...textStyles.label, color: themeColors.primary_color },
  hint: { ...textStyles.caption, textAlign: 'center' },
  corner: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: palette.pureWhite,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
  replace: { top: 0, right: 0 },
});
