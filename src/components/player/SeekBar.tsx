import { StyleSheet } from 'react-native';

import { palette } from '@/config/palette';
import { useSignal } from '@/lib/signal';

import { Slider } from '../Slider';
import type { Playback } from './playback';

type Colored = { backgroundColor: string };

export type SeekBarStyles = {
  /** Colours of the remaining track, the played track and the knob. */
  seekBarBackground?: Colored;
  seekBarProgress?: Colored;
  seekBarKnob?: Colored;
};

/** The only component that re-renders as playback progresses. */
export function SeekBar({
  playback,
  duration,
  styles,
}: {
  playback: Playback;
  duration: number;
  styles: SeekBarStyles;
}) {
  const seek = (seconds: number) => playback.seek(seconds);
  const position = useSignal(playback.position);
  return (
    <Slider
      label="Position"
      tapToSeek
      style={layout.bar}
      maximumValue={duration || 1}
      value={position}
      onValueChange={seek}
      onSlidingComplete={seek}
      minimumTrackTintColor={styles.seekBarProgress?.backgroundColor ?? 'red'}
      maximumTrackTintColor={styles.seekBarBackground?.backgroundColor ?? palette.pureWhite}
      thumbTintColor={styles.seekBarKnob?.backgroundColor ?? 'red'}
    />
  );
}

const layout = StyleSheet.create({ bar: { flex: 1, height: 44, marginHorizontal: 4 } });
