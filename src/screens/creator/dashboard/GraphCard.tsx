import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DashboardFilter, GraphItem } from '@/api/account/dashboard';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { DashboardChart } from './DashboardChart';
import { type Card, cardOf } from './graph';

const INFO_DURATION = 5000;

function ChangeLine({ change }: Pick<Card, 'change'>) {
  if (!change) return <Text style={textStyles.note}>Previous data not available</Text>;
  const { title = '', amount, isUp, percentage } = change;
  const color = isUp ? palette.gain : palette.loss;
  return (
    <View
      accessible
      role="img"
      aria-label={`${title} ${amount}, ${isUp ? 'up' : 'down'} ${percentage}`}
      style={styles.change}
    >
      <Text style={textStyles.note}>{title}</Text>
      <Text style={[textStyles.note, { color: palette.textBlack }]}>{amount}</Text>
      <Ionicons name={isUp ? 'caret-up' : 'caret-down'} size={14} color={color} />
      <Text style={[textStyles.note, { color }]}>{percentage}</Text>
    </View>
  );
}

type Props = {
  item: GraphItem;
  range: DashboardFilter;
  /** Opens the full screen. Without it the card is the full-screen one: taller, with tooltips and no info icon. */
  onOpen?: () => void;
};

export function GraphCard({ item, range, onOpen }: Props) {
  const [showsInfo, setShowsInfo] = useState(false);
  useEffect(() => {
    if (!showsInfo) return;
    const timer = setTimeout(() => setShowsInfo(false), INFO_DURATION);
    return () => clearTimeout(timer);
  }, [showsInfo]);

  const { title = '', tooltip } = item.header ?? {};
  const card = cardOf(item);
  const chart = <DashboardChart card={card} range={range} isFullScreen={!onOpen} />;

  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <View style={styles.titleRow}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          {onOpen && tooltip?.isEnabled && (
            <IconButton
              icon="information-circle-outline"
              label={`About ${title}`}
              size={20}
              color={palette.gray}
              onPress={() => setShowsInfo(true)}
            />
          )}
        </View>
        <Text style={textStyles.heading}>{card.headline}</Text>
        {card.pctChange && <Text style={styles.pctChange}>{card.pctChange}</Text>}
        <ChangeLine change={card.change} />
      </View>
      {onOpen ? (
        <Touchable label={`${title}, open the chart`} onPress={onOpen}>
          {chart}
        </Touchable>
      ) : (
        chart
      )}
      {!onOpen && card.series.length > 0 && <Text style={styles.hint}>Press and hold a bar to see its value.</Text>}
      {showsInfo && (
        <View style={styles.info}>
          <Announced style={textStyles.note}>{tooltip?.description ?? ''}</Announced>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: 20, paddingBottom: 16, borderRadius: 10, backgroundColor: palette.pureWhite },
  header: { paddingHorizontal: 16, paddingTop: 4, paddingBottom: 8 },
  titleRow: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  title: { ...textStyles.label, flexShrink: 1 },
  pctChange: { ...textStyles.note, color: palette.loss },
  change: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
  hint: { ...textStyles.caption, marginTop: 16, textAlign: 'center' },
  info: {
    position: 'absolute',
    top: 44,
    left: 16,
    right: 16,
    padding: 12,
    borderRadius: 8,
    backgroundColor: palette.pureWhite,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.2)',
  },
});
