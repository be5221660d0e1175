// eslint-disable-next-line no-restricted-imports
import LibrarySlider, { type SliderProps } from '@react-native-community/slider';
import { StyleSheet, View } from 'react-native';

import { clamp } from '@/lib/clamp';

import { sliderRole } from './adjustable';

type Props = Omit<SliderProps, 'minimumValue'> & { label: string; value: number; maximumValue: number };

/**
 * A slider from 0 to `maximumValue`, with a height in its style. Screen readers move it by a tenth, which counts as a
 * whole slide.
 */
export function Slider({ label, style, ...rest }: Props) {
  const { value, maximumValue, onValueChange, onSlidingComplete } = rest;

  function step(sign: 1 | -1) {
    const next = clamp(value + (sign * maximumValue) / 10, 0, maximumValue);
    onValueChange?.(next);
    onSlidingComplete?.(next);
  }
  return (
    <View {...sliderRole(label, value, maximumValue, step)} style={style}>
      {/* VoiceOver can't move it, and TalkBack doesn't complete a slide (@react-native-community/slider 5.2.1). */}
      <View aria-hidden style={styles.fill}>
        <LibrarySlider {...rest} style={styles.fill} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
