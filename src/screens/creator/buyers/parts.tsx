import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';

import { DeadEnd } from '@/components/DeadEnd';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import type { Line, Summary } from './summary';

// These use the plain `Text`: the community's wording must not replace a buyer's name.

const tileColors = [palette.greenBase3, palette.lightGold, palette.pinkGradient1, palette.chatLabel];

export const Counters = ({ counters }: Pick<Summary, 'counters'>) => (
  <View style={styles.group}>
    {counters.map(({ label, value }, index) => (
      <View key={label} accessible style={[styles.tile, { backgroundColor: tileColors[index] }]}>
        <Text style={styles.tileLabel}>{label}</Text>
        <Text style={textStyles.title}>{value}</Text>
      </View>
    ))}
  </View>
);

export const LinesCard = ({ lines }: { lines: Line[] }) => (
  <View accessible style={styles.card}>
    {lines.map(({ icon, text }, index) => (
      <View key={index} style={styles.line}>
        {icon && <Ionicons aria-hidden name={icon} size={18} color={palette.grayLight} />}
        <Text numberOfLines={1} style={[index ? styles.detail : textStyles.label, styles.fill]}>
          {text}
        </Text>
      </View>
    ))}
  </View>
);

type HeadProps = { heading: string; note?: string };

export const ListHead = ({ heading, note }: HeadProps) => (
  <View style={styles.group}>
    <View style={styles.line}>
      <Ionicons aria-hidden name="people" size={24} color={themeColors.primary_color} />
      <Text accessibilityRole="header" style={[textStyles.heading, styles.fill]}>
        {heading}
      </Text>
    </View>
    {note && <Text style={textStyles.note}>{note}</Text>}
  </View>
);

type SectionProps = { heading: string; rows: NonNullable<Summary['rows']> };

export const ListSection = ({ heading, rows }: SectionProps) => (
  <View style={styles.group}>
    <ListHead heading={heading} />
    {rows.map(({ id, lines }) => (
      <LinesCard key={id} lines={lines} />
    ))}
  </View>
);

export const NoOffering = ({ title }: { title: string }) => (
  <DeadEnd title={title} text="No offering was chosen. Open this page from one of your offerings." />
);

export const pageStyles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.pureWhite },
  content: { padding: 16, gap: 24 },
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  group: { gap: 8 },
  tile: { alignItems: 'center', gap: 4, padding: 12, borderRadius: 12 },
  tileLabel: { ...textStyles.note, textAlign: 'center', color: palette.textBlack },
  card: { gap: 4, padding: 12, borderRadius: 12, backgroundColor: palette.itemSep },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  detail: { ...textStyles.note, color: palette.textBlack },
});
