import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { sliderRole } from '@/components/adjustable';
import { palette } from '@/config/palette';
import { clamp } from '@/lib/clamp';
import { useSignal } from '@/lib/signal';

import type { ControlsVisibility } from './controlsVisibility';
import { type LessonPlayback, SKIP } from './lessonPlayback';
import { scale, VOLUME_TRACK, VOLUME_TRAVEL } from './measures';
import { useDrag } from './useDrag';

const HANDLE = 14;

const Track = ({ position, color, restColor }: { position: number; color: string; restColor: string }) => (
  <View pointerEvents="none" style={[styles.track, { backgroundColor: restColor }]}>
    <View style={[styles.fill, { width: position, backgroundColor: color }]} />
    <View style={[styles.handle, { left: position - HANDLE / 2, backgroundColor: color }]} />
  </View>
);

type SeekProps = { playback: LessonPlayback; controls: ControlsVisibility; onSeeking: (isSeeking: boolean) => void };

export function SeekStrip({ playback, controls, onSeeking }: SeekProps) {
  const { duration } = useSignal(playback.state);
  const position = useSignal(playback.position);
  const [width, setWidth] = useState(0);
  const [dragged, setDragged] = useState<number>();

  function release() {
    setDragged(undefined);
    onSeeking(false);
    controls.show();
  }
  const drag = useDrag({
    onStart(x) {
      controls.hold();
      onSeeking(true);
      setDragged(x);
      return clamp(x, 0, width);
    },
    onMove: setDragged,
    onEnd(x) {
      if (width) playback.seekTo(scale(x, width, duration));
      release();
    },
    onCancel: release,
  });

  const handle = dragged !== undefined && duration ? clamp(dragged, 0, width) : scale(position, duration, width);
  return (
    <View
      {...drag}
      {...sliderRole('Position', position, duration, (sign) => playback.skip(sign * SKIP))}
      hitSlop={{ top: 16 }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.seek}
    >
      <Track position={handle} color="red" restColor={palette.pureWhite} />
    </View>
  );
}

type VolumeProps = { controls: ControlsVisibility; initial: number; onChange: (volume: number) => void };

export function VolumeSlider({ controls, initial, onChange }: VolumeProps) {
  const [handle, setHandle] = useState(initial * VOLUME_TRACK);

  function move(x: number) {
    setHandle(clamp(x, 0, VOLUME_TRAVEL));
    onChange(scale(x, VOLUME_TRACK, 1));
  }
  const drag = useDrag({
    onStart() {
      controls.hold();
      return handle;
    },
    onMove: move,
    onEnd: () => controls.show(),
    onCancel: () => controls.show(),
  });

  return (
    <View
      {...drag}
      {...sliderRole('Volume', scale(handle, VOLUME_TRACK, 100), 100, (sign) =>
        move(handle + (sign * VOLUME_TRACK) / 10),
      )}
      style={styles.volume}
    >
      <Track position={handle} color={palette.pureWhite} restColor="#555555" />
    </View>
  );
}

const styles = StyleSheet.create({
  seek: { height: 28, marginHorizontal: 20, justifyContent: 'center' },
  volume: { width: VOLUME_TRACK + 32, height: 44, paddingLeft: 8, paddingRight: 24, justifyContent: 'center' },
  track: { height: 2, justifyContent: 'center' },
  fill: { height: 2 },
  handle: { position: 'absolute', width: HANDLE, height: HANDLE, borderRadius: HANDLE / 2 },
});
