import type { ReactNode } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { palette } from '@/config/palette';

const pulse = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.4 } },
  animationDuration: '800ms',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const;

/** Makes the shapes inside it pulse. */
export const Pulse = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <Animated.View style={[pulse, style]}>{children}</Animated.View>
);

type ShapeProps = { width?: DimensionValue; height?: number; aspectRatio?: number };

/** A placeholder for a line of text or, with a `height` or an `aspectRatio`, for a picture or card. */
export const Shape = ({ width = '100%', aspectRatio, height = aspectRatio ? undefined : 12 }: ShapeProps) => (
  <View style={[styles.shape, { width, height, aspectRatio }]} />
);

/** A placeholder for an avatar. */
export const RoundShape = ({ size }: { size: number }) => (
  <View style={[styles.shape, { width: size, height: size, borderRadius: size / 2 }]} />
);

const WIDTHS = ['55%', '40%', '65%', '45%', '60%', '35%'] as const;

/** Placeholder rows for a list that is loading. */
export const RowSkeleton = ({ hasAvatar = true }: { hasAvatar?: boolean }) => (
  <View role="progressbar" aria-label="Loading">
    <Pulse>
      {WIDTHS.map((width) => (
        <View key={width} style={styles.row}>
          {hasAvatar && <RoundShape size={48} />}
          <View style={styles.lines}>
            <Shape width={width} height={14} />
            <Shape width="85%" />
          </View>
        </View>
      ))}
    </Pulse>
  </View>
);

const styles = StyleSheet.create({
  shape: { borderRadius: 8, backgroundColor: palette.grayVar3 },
  row: { height: 72, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  lines: { flex: 1, gap: 8 },
});
