import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { ActivityIndicator, Pressable, StyleSheet, View, type ViewStyle } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { PlayerButton } from '@/components/player/PlayerButton';
import { palette } from '@/config/palette';
import { useSignal } from '@/lib/signal';

import type { ControlsVisibility, Side } from './controlsVisibility';
import { Fade } from './Fade';
import { type LessonPlayback, SKIP } from './lessonPlayback';

type Props = { playback: LessonPlayback; controls: ControlsVisibility; visible: boolean; isLoading: boolean };

const sides = {
  left: { seconds: -SKIP, icon: 'replay-10', label: 'Back 10 seconds' },
  right: { seconds: SKIP, icon: 'forward-10', label: 'Forward 10 seconds' },
} as const;

function SideColumn({ playback, controls, visible, isLoading, side }: Props & { side: Side }) {
  const { phase } = useSignal(playback.state);
  const { seconds, icon, label } = sides[side];
  const skip = () => playback.skip(seconds);
  const tap = () => controls.tapSide(side, skip);
  return (
    <View style={styles.column}>
      {/* Outside the fade: iOS ignores touches on invisible views. */}
      <Pressable
        testID={`${side}-column`}
        accessible={false}
        tabIndex={-1}
        onPress={tap}
        style={StyleSheet.absoluteFill}
      />
      {phase !== 'ended' && (
        <Fade visible={visible || isLoading}>
          <PlayerButton icon={icon} label={label} size={34} onPress={visible ? skip : tap} style={styles.smallDisc} />
        </Fade>
      )}
    </View>
  );
}

function MainButton({ playback, controls, visible, isLoading }: Props) {
  const { phase, isPaused } = useSignal(playback.state);
  if (isLoading) return <ActivityIndicator accessibilityLabel="Loading" size="large" color="red" />;
  const [icon, label, action] =
    phase === 'ended'
      ? (['replay', 'Replay', 'replay'] as const)
      : isPaused
        ? (['play-arrow', 'Play', 'play'] as const)
        : (['pause', 'Pause', 'pause'] as const);

  function press() {
    controls.show();
    playback[action]();
  }
  return (
    <Touchable label={label} onPress={press}>
      {/* Inside the button, which then also pauses while it is hidden on iOS. */}
      <Fade visible={visible} style={styles.disc}>
        <MaterialIcons name={icon} size={48} color={palette.pureWhite} />
      </Fade>
    </Touchable>
  );
}

export const CentreControls = (props: Props) => (
  <>
    <SideColumn {...props} side="left" />
    <View pointerEvents="box-none" style={styles.column}>
      <MainButton {...props} />
    </View>
    <SideColumn {...props} side="right" />
  </>
);

const disc = (size: number): ViewStyle => ({
  width: size,
  height: size,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: size / 2,
  backgroundColor: '#00000080',
});

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  disc: disc(80),
  smallDisc: disc(60),
});
