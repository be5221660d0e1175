import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import Svg, { Circle, G } from 'react-native-svg';

import { clamp } from '@/lib/clamp';

type Props = {
  /** From 0 to 100. */
  percent?: number;
  radius?: number;
  bgRingWidth?: number;
  progressRingWidth?: number;
  ringColor?: string;
  ringBgColor?: string;
  clockwise?: boolean;
  /** Where the progress starts, clockwise from the top. */
  startDegrees?: number;
  hideText?: boolean;
  textFontSize?: number;
  textFontWeight?: TextStyle['fontWeight'];
  textFontColor?: string;
};

export function CircularProgress(props: Props) {
  const { radius = 60, bgRingWidth = 10, progressRingWidth = 8, ringColor = 'white', ringBgColor = 'gray' } = props;
  const { clockwise = true, startDegrees = 0, textFontSize = 30, textFontColor = 'black' } = props;
  const percent = clamp(props.percent ?? 0, 0, 100);

  // Both rings share a centre line, so a wider background ring extends past the radius.
  const middle = radius - progressRingWidth / 2;
  const overhang = Math.max(0, (bgRingWidth - progressRingWidth) / 2);
  const half = radius + overhang;
  const length = 2 * Math.PI * middle;

  return (
    <View
      accessible
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={[styles.square, { width: 2 * radius, height: 2 * radius }]}
    >
      <Svg width={2 * half} height={2 * half} style={[styles.rings, { top: -overhang, left: -overhang }]}>
        <G transform={`translate(${half} ${half}) rotate(${startDegrees - 90}) scale(1 ${clockwise ? 1 : -1})`}>
          <Circle r={middle} fill="none" stroke={ringBgColor} strokeWidth={bgRingWidth} />
          {percent > 0 && (
            <Circle
              r={middle}
              fill="none"
              stroke={ringColor}
              strokeWidth={progressRingWidth}
              strokeDasharray={[(length * percent) / 100, length]}
            />
          )}
        </G>
      </Svg>
      {!props.hideText && (
        <Text style={{ fontSize: textFontSize, fontWeight: props.textFontWeight, color: textFontColor }}>
          {percent}%
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center' },
  rings: { position: 'absolute' },
});
