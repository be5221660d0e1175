import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { LineChart } from 'react-native-gifted-charts';
import Animated, { FadeIn, useReducedMotion } from 'react-native-reanimated';
import Svg, { G, Line, Rect } from 'react-native-svg';

import { Touchable } from '@/components/buttons/Touchable';

import type { SectionOf } from '../design';
import type { Candle } from '../prices';
import { usePaint } from './context';
import { Box, Label, layout } from './pieces';

const AXIS = 36;
const STEPS = [0, 1, 2, 3, 4];
const RISING = '#00ff00';
const FALLING = '#ff0000';

type PlotProps = { points: Candle[]; width: number; height: number };

function Curve({ points, width, height, isArea }: PlotProps & { isArea: boolean }) {
  const { soft, faint, paint } = usePaint();
  const isStill = useReducedMotion();
  const highest = Math.max(...points.map(({ high }) => high));
  const step = highest > 10 ? Math.ceil(highest / 20) * 5 : Math.ceil(highest / 4);
  const inner = width - AXIS - 8;
  const text = { color: soft, fontSize: 11 };
  return (
    <View>
      <LineChart
        data={points.map(({ high }) => ({ value: high }))}
        width={inner}
        height={height}
        initialSpacing={4}
        endSpacing={0}
        spacing={(inner - 12) / (points.length - 1)}
        maxValue={step * 4}
        noOfSections={4}
        yAxisLabelWidth={AXIS}
        yAxisTextStyle={text}
        xAxisLabelsHeight={0}
        xAxisColor={soft}
        yAxisColor={soft}
        rulesColor={faint}
        rulesType="solid"
        color={isArea ? RISING : paint('accent')}
        dataPointsColor={paint('accent')}
        thickness={2}
        areaChart={isArea}
        curved={isArea}
        hideDataPoints={isArea}
        startFillColor={RISING}
        endFillColor={RISING}
        startOpacity={0.8}
        endOpacity={0.15}
        isAnimated={!isStill}
        animationDuration={1000}
        disableScroll
      />
      <Times points={points} />
    </View>
  );
}

/** The x axis's labels: five points, evenly spread. */
const Times = ({ points }: Pick<PlotProps, 'points'>) => (
  <View style={[layout.spread, styles.times]}>
    {STEPS.map((step) => (
      <Label key={step} as="caption">
        {points[Math.round(((points.length - 1) * step) / 4)]?.label}
      </Label>
    ))}
  </View>
);

/** Drawn by hand: the chart library misplaces candles when the axis doesn't start at 0. */
function Candles({ points, width, height }: PlotProps) {
  const { soft, faint } = usePaint();
  const lowest = Math.floor(Math.min(...points.map(({ low }) => low)));
  const step = Math.ceil((Math.max(...points.map(({ high }) => high)) - lowest) / 4);
  const inner = width - AXIS;
  const slot = inner / points.length;
  const y = (price: number) => height - 8 - ((price - lowest) / (step * 4)) * (height - 16);
  return (
    <Animated.View entering={FadeIn.duration(1000)}>
      <View style={styles.plot}>
        <View style={styles.prices}>
          {STEPS.map((index) => (
            <Label key={index} as="caption">
              {lowest + index * step}
            </Label>
          ))}
        </View>
        <Svg width={inner} height={height}>
          {STEPS.map((index) => {
            const level = y(lowest + index * step);
            return <Line key={index} x1={0} x2={inner} y1={level} y2={level} stroke={index ? faint : soft} />;
          })}
          {points.map(({ label, open, close, high, low }, index) => {
            const x = (index + 0.5) * slot;
            const top = y(Math.max(open, close));
            const body = Math.max(1, y(Math.min(open, close)) - top);
            return (
              <G key={label}>
                <Line x1={x} x2={x} y1={y(high)} y2={y(low)} stroke={soft} strokeWidth={0.75} />
                <Rect
                  x={x - slot * 0.4}
                  y={top}
                  width={slot * 0.8}
                  height={body}
                  fill={close < open ? FALLING : RISING}
                  stroke={faint}
                />
              </G>
            );
          })}
        </Svg>
      </View>
      <Times points={points} />
    </Animated.View>
  );
}

export function Chart({ as, captions: [title, ...axes], series, height = 220 }: SectionOf<'chart'>) {
  const { ink, cycled } = usePaint();
  const names = Object.keys(series);
  const [selected, setSelected] = useState(names[0]!);
  const window = useWindowDimensions().width;
  const [measured, setMeasured] = useState(0);
  const plot = { points: series[selected] ?? [], width: measured || window - 64, height };

  return (
    <View style={styles.chart}>
      <View style={styles.edges}>
        <Label as="label">{title}</Label>
        {axes.map((axis) => (
          <Label key={axis} as="note">
            {axis}
          </Label>
        ))}
      </View>
      <View
        accessible
        role="img"
        aria-label={`Chart: ${selected}`}
        onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}
        style={[styles.edges, styles.clipped]}
      >
        {/* The key restarts the animation for a new series. */}
        {as === 'candles' ? (
          <Candles key={selected} {...plot} />
        ) : (
          <Curve key={`${selected}/${measured}`} {...plot} isArea={as === 'area'} />
        )}
      </View>
      {names.length > 1 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={[layout.list, styles.chips]}
        >
          {names.map((name, index) => (
            <Touchable
              key={name}
              role="radio"
              label={name}
              aria-checked={name === selected}
              onPress={() => setSelected(name)}
            >
              <Box fill={cycled(index)} style={[layout.middle, styles.chip, name === selected && { borderColor: ink }]}>
                <Label as="label" style={layout.small}>
                  {name}
                </Label>
              </Box>
            </Touchable>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { gap: 12 },
  edges: { marginHorizontal: 16 },
  clipped: { overflow: 'hidden' },
  plot: { flexDirection: 'row' },
  prices: { width: AXIS, flexDirection: 'column-reverse', justifyContent: 'space-between' },
  times: { marginLeft: AXIS - 8 },
  chips: { gap: 8 },
  chip: { minHeight: 44, paddingHorizontal: 16, borderRadius: 22, borderWidth: 2, borderColor: 'transparent' },
});
