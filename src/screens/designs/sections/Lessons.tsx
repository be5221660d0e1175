import { StyleSheet, View } from 'react-native';

import type { Item, SectionOf } from '../design';
import { PlayMark } from './cardParts';
import { usePaint } from './context';
import { Box, Drawing, Icon, Label, layout, Lines, Opener, Progress, Rule } from './pieces';

type Props = SectionOf<'lessons'>;
type MarkProps = Pick<Props, 'mark'> & { item: Item<string>; index: number; isLast: boolean };

function Mark({ mark, item, index, isLast }: MarkProps) {
  const { faint } = usePaint();
  switch (mark) {
    case 'dot':
      return (
        <View style={styles.timeline}>
          <View style={[styles.thread, { backgroundColor: faint }]} />
          <Box fill={item.isDone ? '#e5383b' : '#b9bcc4'} style={styles.dot} />
          <View style={[styles.thread, !isLast && { backgroundColor: faint }]} />
        </View>
      );
    case 'square':
      return (
        <Box fill={item.isDone ? 'accent' : '#d3d3d3'} style={[layout.middle, styles.square]}>
          <Label as="label">{index + 1}</Label>
        </Box>
      );
    case 'diamond':
      return (
        <View style={styles.diamondFrame}>
          <Drawing picture={item.picture} style={styles.diamond} />
          <PlayMark size={36} />
        </View>
      );
    case 'picture':
      return <Drawing picture={item.picture} style={styles.picture} />;
    case 'dark':
      return null;
  }
}

export function Lessons({ items, opens, mark, end, stripes }: Props) {
  const isCard = mark === 'dark';
  const hasRules = mark === 'picture' || mark === 'square';
  return (
    <View style={isCard && layout.list}>
      {items.map((item, index) => (
        <Opener key={item.id} item={item} opens={opens}>
          <Box
            fill={isCard ? (item.isDone ? 'band' : 'surface') : stripes?.[index % stripes.length]}
            style={[layout.row, styles.row, isCard && [styles.card, layout.raised]]}
          >
            <Mark mark={mark} item={item} index={index} isLast={index === items.length - 1} />
            <View style={layout.texts}>
              <Label as="label" numberOfLines={2}>
                {item.title}
              </Label>
              <Lines lines={item.lines} />
              {item.progress !== undefined && <Progress value={item.progress} hidesPercent />}
            </View>
            {item.badge && <Label as="caption">{item.badge}</Label>}
            {end && <Icon name={end} size={end.startsWith('play') ? 30 : 22} color={isCard ? undefined : 'accent'} />}
          </Box>
          {hasRules && <Rule />}
        </Opener>
      ))}
    </View>
  );
}

const PADDING = 12;

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingVertical: PADDING },
  card: { borderRadius: 12 },
  timeline: { alignSelf: 'stretch', alignItems: 'center', width: 24, marginVertical: -PADDING },
  thread: { flex: 1, width: 2 },
  dot: { width: 14, height: 14, borderRadius: 7 },
  square: { width: 44, height: 44, borderRadius: 8 },
  diamondFrame: { padding: 12 },
  diamond: { width: 64, height: 64, borderRadius: 12, transform: [{ rotate: '45deg' }] },
  picture: { width: 80, height: 80, borderRadius: 12 },
});
