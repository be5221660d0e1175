import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

type Props = {
  percent: number;
  /** Without a label, screen readers skip the bar. */
  label?: string;
  height?: number;
  color?: string;
  trackColor?: string;
  /** For a bar along the edge of a picture or card. */
  isSquare?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Set on the filled part. */
  testID?: string;
};

export function ProgressBar({
  percent,
  label,
  height = 4,
  color = themeColors.primary_color,
  trackColor = palette.grayVarA,
  isSquare,
  style,
  testID,
}: Props) {
  const shape = { height, borderRadius: isSquare ? 0 : height / 2 };
  return (
    <View
      {...(label && { role: 'progressbar', 'aria-label': label, 'aria-valuenow': Math.round(percent) })}
      style={[styles.track, shape, { backgroundColor: trackColor }, style]}
    >
      <View testID={testID} style={[shape, { width: `${Math.min(percent, 100)}%`, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({ track: { overflow: 'hidden' } });
