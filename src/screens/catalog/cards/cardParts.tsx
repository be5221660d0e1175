import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { IconName } from '@/components/icons';
import { Image } from '@/components/pictures/Image';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { CARD_RADIUS } from './CardFrame';

export type Gradient = readonly [string, string];

export const Wash = (props: { colors: Gradient; style?: StyleProp<ViewStyle>; children?: ReactNode }) => (
  <LinearGradient start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} {...props} />
);

type BannerProps = {
  picture?: string;
  // Shown without a picture.
  colors: Gradient;
  icon: IconName;
  word: string | undefined;
  discColor?: string;
  iconColor?: string;
  isStacked?: boolean;
  /** Positioned over the banner. */
  children?: ReactNode;
};

/** The top of a card: its picture, or else a gradient with the kind's icon and name. */
export function Banner(props: BannerProps) {
  const { picture, colors, icon, word, discColor = palette.black, iconColor = palette.pureWhite } = props;
  return (
    <View style={styles.banner}>
      {picture ? (
        <Image source={picture} contentFit="cover" style={StyleSheet.absoluteFill} />
      ) : (
        <Wash colors={colors} style={[styles.wash, props.isStacked && styles.stacked]}>
          <View style={[styles.disc, { backgroundColor: discColor }]}>
            <Ionicons name={icon} size={24} color={iconColor} />
          </View>
          <Text numberOfLines={1} style={styles.word}>
            {word}
          </Text>
        </Wash>
      )}
      {props.children}
    </View>
  );
}

export const Body = ({ children }: { children: ReactNode }) => <View style={styles.body}>{children}</View>;

export const Title = ({ children, lines = 2 }: { children: string | undefined; lines?: number }) =>
  !!children && (
    <Text numberOfLines={lines} style={textStyles.label}>
      {children}
    </Text>
  );

export type Fact = [icon: IconName, text: string | false | 0 | undefined];

/** A wrapping row of short facts. Those without a text are left out. */
export function Facts({ facts }: { facts: Fact[] }) {
  const known = facts.filter(([, text]) => text);
  if (!known.length) return null;
  return (
    <View style={styles.facts}>
      {known.map(([icon, text]) => (
        <View key={icon} style={styles.fact}>
          <Ionicons name={icon} size={16} color={palette.grayLight} />
          <Text style={styles.factText}>{text}</Text>
        </View>
      ))}
    </View>
  );
}

export const textsOf = (facts: Fact[]) => facts.map(([, text]) => text || undefined);

type FooterProps = { text: string; icon?: IconName; hasDivider?: boolean };

/** The last row of a card: a price or a hint, and an icon. */
export const FooterRow = ({ text, icon, hasDivider = true }: FooterProps) => (
  <View style={[styles.footer, hasDivider && styles.divided]}>
    <Text numberOfLines={2} style={styles.footerText}>
      {text}
    </Text>
    {!icon && <Ionicons name="chevron-forward" size={18} color={palette.grayLight} style={styles.chevron} />}
    <Ionicons name={icon ?? 'chevron-forward'} size={18} color={palette.grayLight} />
  </View>
);

type TagProps = { text: string; icon?: IconName; color?: string; background?: string; style?: StyleProp<ViewStyle> };

/** A small label, usually over a picture. */
export const Tag = ({ text, icon, color = palette.pureWhite, background = palette.blackVar2, style }: TagProps) => (
  <View style={[styles.tag, { backgroundColor: background }, style]}>
    {icon && <Ionicons name={icon} size={14} color={color} />}
    <Text style={[styles.tagText, { color }]}>{text}</Text>
  </View>
);

export const lowerLeft = { position: 'absolute', left: 12, bottom: 12 } as const;

/** Looks like a button, but a press on it is a press on the card. */
export const Action = ({ text, isGold = false }: { text: string; isGold?: boolean }) => (
  <View style={[styles.action, isGold && styles.gold]}>
    <Text style={[styles.actionText, !isGold && styles.white]}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  banner: {
    aspectRatio: 2,
    overflow: 'hidden',
    borderTopLeftRadius: CARD_RADIUS,
    borderTopRightRadius: CARD_RADIUS,
    backgroundColor: palette.grayVar3,
  },
  wash: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
  stacked: { flexDirection: 'column', gap: 8 },
  disc: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 24 },
  word: { ...textStyles.title, flexShrink: 1 },
  body: { gap: 8, padding: 12 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
  fact: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  factText: { ...textStyles.note, flexShrink: 1 },
  footer: { minHeight: 44, flexDirection: 'row', alignItems: 'center', marginHorizontal: 12 },
  divided: { borderTopWidth: 1, borderColor: palette.grayVar3 },
  footerText: { ...textStyles.label, flex: 1 },
  chevron: { marginRight: -12 },
  tag: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 4,
  },
  tagText: { ...textStyles.label, fontSize: 12, lineHeight: 16 },
  action: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 4,
    borderRadius: 8,
    backgroundColor: palette.blackBase,
  },
  gold: { backgroundColor: palette.bgGold },
  actionText: { ...textStyles.title, fontSize: 16, lineHeight: 22 },
  white: { color: palette.pureWhite },
});
