import Ionicons from '@expo/vector-icons/Ionicons';
import type { ImageProps } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextProps, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { Touchable } from '@/components/buttons/Touchable';
import { Image } from '@/components/pictures/Image';
import { textStyles } from '@/config/textStyles';

import type { Color, Fill, Glyph, Item, Line, Page, Picture } from '../design';
import { isDark, OnDark, usePaint, useSample } from './context';
import { pictures } from './pictures';

type BoxProps = { style?: StyleProp<ViewStyle>; children?: ReactNode };

/** A background. The text inside turns dark or light to suit it. */
export function Box({ fill, isDiagonal, style, children }: BoxProps & { fill?: Fill; isDiagonal?: boolean }) {
  const { paint, isOnDark } = usePaint();
  const [first, second, ...rest] = [fill ?? []].flat().map(paint);
  const content = <OnDark value={first ? isDark(first) : isOnDark}>{children}</OnDark>;
  if (!first || !second) return <View style={[style, { backgroundColor: first }]}>{content}</View>;
  const direction = isDiagonal && { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } };
  return (
    <LinearGradient colors={[first, second, ...rest]} {...direction} style={style}>
      {content}
    </LinearGradient>
  );
}

type LabelProps = TextProps & { as?: keyof typeof textStyles; color?: Color };

/** Text without the community's wording. `color` applies only where it contrasts with the background. */
export function Label({ as = 'body', color, style, ...rest }: LabelProps) {
  const { ink, soft, paint, isOnDark } = usePaint();
  const plain = as === 'note' || as === 'caption' ? soft : ink;
  const chosen = color && isDark(paint(color)) !== isOnDark ? paint(color) : plain;
  return <Text {...rest} style={[textStyles[as], { color: chosen }, style]} />;
}

export function Icon({ name, size = 20, color }: { name: Glyph; size?: number; color?: Color }) {
  const { ink, paint } = usePaint();
  return <Ionicons aria-hidden name={name} size={size} color={color ? paint(color) : ink} />;
}

export const Drawing = ({ picture, ...rest }: { picture?: Picture } & ImageProps) =>
  picture && <Image source={pictures[picture]} {...rest} />;

export function Rule({ style }: BoxProps) {
  const { faint } = usePaint();
  return <View style={[{ height: 1, backgroundColor: faint }, style]} />;
}

export function Fact({ line }: { line: Line }) {
  if (typeof line === 'string')
    return (
      <Label as="note" style={layout.shrink}>
        {line}
      </Label>
    );
  return (
    <View style={styles.fact} {...(line.label && { accessible: true, role: 'img', 'aria-label': line.label })}>
      <Icon name={line.glyph} size={16} color={line.color} />
      {line.text && (
        <Label as="note" style={layout.shrink}>
          {line.text}
        </Label>
      )}
    </View>
  );
}

export const Lines = ({ lines = [] }: Pick<Item, 'lines'>) =>
  lines.map((row, index) => (
    <View key={index} style={styles.facts}>
      {[row].flat().map((line, position) => (
        <Fact key={position} line={line} />
      ))}
    </View>
  ));

type ProgressProps = { value: number; fill?: Fill; hidesPercent?: boolean };

export function Progress({ value, fill = 'accent', hidesPercent }: ProgressProps) {
  const { faint } = usePaint();
  return (
    <View style={layout.row}>
      <View style={[styles.track, { backgroundColor: faint }]}>
        <Box fill={fill} isDiagonal style={[styles.bar, { width: `${value}%` }]} />
      </View>
      {!hidesPercent && <Label as="note">{`${value}%`}</Label>}
    </View>
  );
}

const spoken = ({ title, lines = [] }: Item<string>) =>
  [title, ...lines.flat().map((line) => (typeof line === 'string' ? line : (line.label ?? line.text)))].join(', ');

/** Opens a page about the item. Without a page to open it is a plain view. */
export function Opener({ item, opens, style, children }: BoxProps & { item: Item<string>; opens?: string }) {
  const { open } = useSample();
  const page = item.opens ?? opens;
  if (!page) return <View style={style}>{children}</View>;
  return (
    <Touchable label={spoken(item)} onPress={() => open(page, item.id)} style={style}>
      {children}
    </Touchable>
  );
}

/** The look of a "Play Video" button. */
function PlayPill({ label = 'Play Video' }: { label?: string }) {
  const { ink } = usePaint();
  return (
    <View style={[styles.pill, { borderColor: ink }]}>
      <Icon name="play-circle" />
      <Label as="label" style={layout.small}>
        {label}
      </Label>
    </View>
  );
}

export function PlayButton({ item, opens }: { item: Item<string>; opens?: string }) {
  const { open } = useSample();
  return (
    <Touchable label={`Play Video: ${item.title}`} onPress={() => opens && open(opens, item.id)} style={styles.play}>
      <PlayPill />
    </Touchable>
  );
}

type EnteringProps = BoxProps & { when: Page['enters']; x?: number; y?: number };

/** Moves its content in from an offset, if the page enters that way. */
export function Entering({ when, x = 0, y = 0, style, children }: EnteringProps) {
  const { enters, entrance } = useSample();
  const moving = useAnimatedStyle(() => ({
    opacity: Math.min(1, entrance.get()),
    transform: [{ translateX: x * (1 - entrance.get()) }, { translateY: y * (1 - entrance.get()) }],
  }));
  if (enters !== when) return <View style={style}>{children}</View>;
  return <Animated.View style={[style, moving]}>{children}</Animated.View>;
}

export const layout = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  spread: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  middle: { alignItems: 'center', justifyContent: 'center' },
  fill: { flex: 1 },
  texts: { flex: 1, gap: 4 },
  shrink: { flexShrink: 1 },
  centered: { textAlign: 'center' },
  small: { fontSize: 14, lineHeight: 20 },
  list: { paddingHorizontal: 16, gap: 16 },
  sections: { flexGrow: 1, gap: 16 },
  card: { padding: 16, gap: 12, borderRadius: 12 },
  raised: { boxShadow: '0 2px 10px rgba(0, 0, 0, 0.12)' },
});

const styles = StyleSheet.create({
  fact: { flexDirection: 'row', alignItems: 'center', gap: 4, flexShrink: 1 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 4 },
  track: { flex: 1, height: 6, borderRadius: 3 },
  bar: { height: 6, borderRadius: 3 },
  play: { alignSelf: 'flex-start', justifyContent: 'center' },
  pill: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 18,
  },
});
