import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { BarChart } from 'react-native-gifted-charts';

import type { DashboardFilter } from '@/api/account/dashboard';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors, tint } from '@/config/theme';

import { barLabel, type Card, layOut, nearestBar, numberFormatter, valueScale } from './graph';

const AXIS_WIDTH = 52;
const DATE_WIDTH = 64;
/** Room above and below the plot, for the tooltip and the date labels. */
const MARGINS = 40;

type Props = { card: Card; range: DashboardFilter; isFullScreen: boolean };

function Plot({ card, range, isFullScreen, width, height }: Props & { width: number; height: number }) {
  const [pressed, setPressed] = useState<number>();
  const { bars, ticks, barWidth, slot } = layOut(card.series, range, width);
  const { step, above, below } = valueScale(bars.map(({ value }) => value));
  const stepHeight = height / (above + below);
  const labels = bars.map((bar) => barLabel(bar, card.prefix, range.filterKey));

  // The library sets bars side by side, so each bar's spacing moves the next one to its date.
  // An empty bar leads the row, because browsers get `initialSpacing` twice (react-native-gifted-charts 1.4.78).
  const row = [{ value: 0, x: barWidth / 2 }, ...bars];
  const data = row.map(({ value, x }, index) => ({
    value,
    spacing: (row[index + 1]?.x ?? x + barWidth) - x - barWidth,
    frontColor: index - 1 === pressed ? themeColors.primary_color : tint,
  }));

  // A year's bars are too narrow for a finger each, so one target finds the nearest. It leaves scrolling to the page.
  const press = (x: number) => setPressed(nearestBar(bars, x));
  const finger = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-4, 4])
    .failOffsetY([-12, 12])
    .onBegin(({ x }) => press(x))
    .onUpdate(({ x }) => press(x))
    .onFinalize(() => setPressed(undefined));

  return (
    <>
      <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.plot}>
        <BarChart
          data={data}
          width={width}
          height={stepHeight * above}
          stepHeight={stepHeight}
          stepValue={step}
          maxValue={step * above}
          noOfSections={above}
          noOfSectionsBelowXAxis={below}
          initialSpacing={0}
          endSpacing={0}
          barWidth={barWidth}
          barBorderTopLeftRadius={2}
          barBorderTopRightRadius={2}
          yAxisExtraHeight={12}
          yAxisThickness={0}
          yAxisLabelWidth={AXIS_WIDTH}
          yAxisTextStyle={textStyles.caption}
          formatYLabel={(tick) => (card.hasTotal ? numberFormatter(Number(tick)) : '')}
          xAxisColor={palette.chartRule}
          rulesColor={palette.chartRule}
          rulesType="solid"
          animationDuration={0}
          disableScroll
          disablePress
        />
      </View>
      {ticks.map(({ x, label }, index) => (
        <Text key={index} style={[styles.date, { left: AXIS_WIDTH + x - DATE_WIDTH / 2 }]}>
          {label}
        </Text>
      ))}
      {isFullScreen && (
        <GestureDetector gesture={finger}>
          <View collapsable={false} style={[StyleSheet.absoluteFill, { left: AXIS_WIDTH }]}>
            {bars.map(({ x }, index) => (
              <View
                key={index}
                accessible
                role="img"
                aria-label={labels[index]}
                style={[styles.column, { left: x - slot / 2, width: slot }]}
              />
            ))}
          </View>
        </GestureDetector>
      )}
      {pressed !== undefined && bars[pressed] && (
        <View style={styles.tooltipRow}>
          <View style={{ flex: AXIS_WIDTH + bars[pressed].x }} />
          <Text style={styles.tooltip}>{labels[pressed]}</Text>
          <View style={{ flex: width - bars[pressed].x }} />
        </View>
      )}
    </>
  );
}

export function DashboardChart(props: Props) {
  const [width, setWidth] = useState(0);
  const height = props.isFullScreen ? 320 : 160;
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.chart, { height: height + MARGINS }]}
    >
      {width > 0 && <Plot {...props} width={width - AXIS_WIDTH} height={height} />}
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { marginRight: 16, overflow: 'hidden' },
  plot: { pointerEvents: 'none' },
  date: {
    ...textStyles.caption,
    ...fontStyles.CircularStdMedium,
    position: 'absolute',
    bottom: 0,
    width: DATE_WIDTH,
    textAlign: 'center',
  },
  column: { position: 'absolute', top: 0, bottom: 0 },
  tooltipRow: { position: 'absolute', top: 0, left: 0, right: 0, flexDirection: 'row', pointerEvents: 'none' },
  tooltip: { padding: 5, borderRadius: 4, fontSize: 11.5, color: palette.pureWhite, backgroundColor: palette.black },
});
