import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';

import type { SectionOf } from '../design';
import { isDark, usePaint, useSample } from './context';
import { Box, Drawing, Entering, Icon, Label, layout, Rule } from './pieces';

type Props = SectionOf<'top'>;

function Logo({ glyph, size = 50, isRound }: NonNullable<Props['logo']>) {
  const { paint, isOnDark } = usePaint();
  const isInverted = isOnDark && isDark(paint('accent'));
  return (
    <Entering when="slide" x={-100}>
      <Box
        fill={isInverted ? '#ffffff' : 'accent'}
        style={[layout.middle, { width: size, height: size, borderRadius: size / (isRound ? 2 : 5) }]}
      >
        <Icon name={glyph} size={size * 0.55} color={isInverted ? 'accent' : undefined} />
      </Box>
    </Entering>
  );
}

function Member({ picture, size = 50, isSquare, greeting, opens }: NonNullable<Props['person']> & { opens?: string }) {
  const { open } = useSample();
  const face = (
    <Drawing picture={picture} style={{ width: size, height: size, borderRadius: isSquare ? 10 : size / 2 }} />
  );
  if (!opens) return face;
  return (
    <Touchable label="Sample profile" onPress={() => open(opens)} style={[styles.member, !!greeting && layout.shrink]}>
      {face}
      {greeting && (
        <Label as="label" style={layout.shrink}>
          {greeting}
        </Label>
      )}
    </Touchable>
  );
}

export function Top({
  title,
  over,
  heading,
  note,
  logo,
  person,
  opens,
  fill,
  picture,
  height,
  edge,
  isCentered,
}: Props) {
  const { back } = useSample();
  const { paint } = usePaint();
  const member = person && <Member {...person} opens={opens} />;
  return (
    <Box fill={picture ? '#000000' : fill} isDiagonal style={[{ minHeight: height }, edge === 'round' && styles.round]}>
      <Drawing picture={picture} style={[StyleSheet.absoluteFill, styles.dimmed]} />
      <View style={[styles.row, !!over && styles.tall]}>
        <Touchable label="Back" onPress={back} style={layout.middle}>
          <Icon name="arrow-back" size={26} />
        </Touchable>
        {person?.isFirst && member}
        {logo && !logo.isLast && <Logo {...logo} />}
        <Entering when="slide" y={-100} style={layout.fill}>
          {over && <Label as="heading">{over}</Label>}
          {title && (
            <Label
              role="heading"
              as="title"
              numberOfLines={2}
              style={[!over && styles.title, isCentered && layout.centered]}
            >
              {title}
            </Label>
          )}
        </Entering>
        {note && <Label as="note">{note}</Label>}
        {logo?.isLast && <Logo {...logo} />}
        {!person?.isFirst && member}
        {isCentered && !logo && !person && <View style={styles.balance} />}
      </View>
      {heading && (
        <Entering when="slide" x={300} style={styles.heading}>
          <Label role="heading" as="title" style={isCentered && layout.centered}>
            {heading}
          </Label>
        </Entering>
      )}
      {edge === 'rule' && <Rule />}
      {edge === 'accent' && <View style={{ height: 2, backgroundColor: paint('accent') }} />}
    </Box>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8, paddingLeft: 4, paddingRight: 16 },
  tall: { flexGrow: 1 },
  round: { borderBottomLeftRadius: 28, borderBottomRightRadius: 28, overflow: 'hidden' },
  dimmed: { opacity: 0.65 },
  title: { fontSize: 20, lineHeight: 26 },
  member: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  balance: { width: 32 },
  heading: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 16, paddingTop: 4, paddingBottom: 16 },
});
