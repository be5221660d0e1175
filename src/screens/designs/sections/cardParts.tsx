import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';

import type { Color, Fill, Hex, Item, SectionOf } from '../design';
import { fullStars } from '../rules';
import { useSample } from './context';
import { Box, Icon, Label, layout } from './pieces';

export type CardProps = Omit<SectionOf<'cards'>, 'fill'> & { item: Item<string>; fill?: Fill; tint: Hex };

export function Like({ item, label, color }: { item: Item<string>; label: string; color: Color }) {
  const { liked, toggleLike } = useSample();
  const isLiked = liked.includes(item.id);
  const text = isLiked ? 'dislike' : label;
  return (
    <Touchable label={`${text}: ${item.title}`} onPress={() => toggleLike(item.id)} style={styles.like}>
      <Icon name={isLiked ? 'thumbs-up' : 'thumbs-up-outline'} color={isLiked ? color : undefined} />
      <Label>{text}</Label>
    </Touchable>
  );
}

export const Stars = ({ rating }: { rating: number }) => (
  <View accessible role="img" aria-label={`Rated ${rating}, ${fullStars(rating)} of 5 stars`} style={styles.stars}>
    <Box fill="#ff5733" style={styles.rating}>
      <Label as="label" style={layout.small}>
        {rating}
      </Label>
    </Box>
    {[1, 2, 3, 4, 5].map((star) => (
      <Icon key={star} name={star <= fullStars(rating) ? 'star' : 'star-outline'} />
    ))}
  </View>
);

/** The label of a card that is pressable as a whole. */
export const Action = ({ label, as, fill = as === 'box' ? '#5f6368' : 'accent' }: NonNullable<CardProps['action']>) => (
  <Box fill={fill} style={styles[as]}>
    <Label as="label" style={[layout.small, layout.shrink]}>
      {label}
    </Label>
    {as === 'band' && <Icon name="arrow-forward" />}
  </Box>
);

export const PlayMark = ({ size }: { size: number }) => (
  <View style={[StyleSheet.absoluteFill, layout.middle]}>
    <Box fill="#000000a6" style={[layout.middle, { width: size, height: size, borderRadius: size / 2 }]}>
      <Icon name="play" size={size / 2} />
    </Box>
  </View>
);

const styles = StyleSheet.create({
  like: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8 },
  stars: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  rating: { marginRight: 4, paddingHorizontal: 8, paddingVertical: 2, borderRadius: 4 },
  band: { ...layout.spread, paddingHorizontal: 12, paddingVertical: 10 },
  pill: { alignSelf: 'flex-start', marginTop: 4, paddingHorizontal: 14, paddingVertical: 6, borderRadius: 16 },
  box: { alignItems: 'center', padding: 12, borderRadius: 8 },
});
