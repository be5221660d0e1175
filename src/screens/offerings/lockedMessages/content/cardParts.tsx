import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useWindowWidth } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { FoldedDescription } from '@/features/selling/FoldedDescription';

const MARGIN = 15;

export const CARD_PADDING = 16;

export const useCardWidth = () => useWindowWidth() - 2 * MARGIN;

/** A white card on the grey page. */
export const Card = ({ children }: { children: ReactNode }) => <View style={styles.card}>{children}</View>;

export const Notice = ({ text, color = palette.pinkGradient1 }: { text: string; color?: string }) => (
  <Text style={[styles.notice, { backgroundColor: color }]}>{text}</Text>
);

/** A teaser or a locked text, collapsed to three lines. */
export const FeedDescription = ({ text }: { text: string | undefined }) =>
  !!text?.trim() && <FoldedDescription text={text} textStyle={styles.text} linkStyle={styles.link} />;

const styles = StyleSheet.create({
  card: {
    gap: 16,
    marginTop: MARGIN,
    marginHorizontal: MARGIN,
    padding: CARD_PADDING,
    overflow: 'hidden',
    borderRadius: 15,
    backgroundColor: palette.pureWhite,
  },
  notice: { ...textStyles.note, padding: 16, overflow: 'hidden', borderRadius: 15, color: palette.textBlack },
  text: { fontSize: 14, lineHeight: 22 },
  link: { color: '#2980b9' },
});
