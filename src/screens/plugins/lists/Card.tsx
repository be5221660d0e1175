import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import type { IconName } from '@/components/icons';
import { Pulse, RoundShape, Shape } from '@/components/query/Skeleton';
import { palette } from '@/config/palette';

type Props = { onPress?: () => void; style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * A list card, which can be pressed anywhere if it has `onPress`. Screen readers couldn't reach buttons inside a button,
 * so they skip the card: it then needs a `Touchable` inside with the same action.
 */
export const Card = ({ onPress, style, children }: Props) => (
  <View style={styles.slot}>
    {onPress ? (
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={onPress}
        style={({ pressed }) => [styles.card, style, pressed && styles.pressed]}
      >
        {children}
      </Pressable>
    ) : (
      <View style={[styles.card, style]}>{children}</View>
    )}
  </View>
);

type CornerProps = { icon: IconName; label: string; onPress: () => void; style: ViewStyle };

/** A round button over an image. `style` names the corner. */
export const CornerButton = ({ style, ...button }: CornerProps) => (
  <IconButton {...button} size={20} color={palette.textBlack} style={[styles.corner, style]} />
);

/** Placeholder cards, headed by an image of this height or else by an author. */
export const CardSkeleton = ({ imageHeight }: { imageHeight?: number }) => (
  <View role="progressbar" aria-label="Loading">
    {[0, 1, 2].map((index) => (
      <View key={index} style={styles.slot}>
        <Pulse style={[styles.card, listStyles.padded]}>
          {imageHeight ? <Shape height={imageHeight} /> : <RoundShape size={32} />}
          <Shape width="70%" height={16} />
          <Shape width="45%" />
        </Pulse>
      </View>
    ))}
  </View>
);

export const listStyles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.blueBackground },
  content: { paddingVertical: 8 },
  padded: { gap: 12, padding: 16 },
});

const styles = StyleSheet.create({
  slot: { paddingHorizontal: 16, paddingVertical: 8 },
  card: { overflow: 'hidden', borderRadius: 12, backgroundColor: palette.pureWhite },
  pressed: { opacity: 0.8 },
  corner: { position: 'absolute', margin: 8, borderRadius: 22, backgroundColor: `${palette.grayVar3}EE` },
});
