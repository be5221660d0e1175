import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { PlayerButton } from '@/components/player/PlayerButton';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { useSignal } from '@/lib/signal';

import type { ControlsVisibility } from './controlsVisibility';
import type { LessonPlayback } from './lessonPlayback';
import { timeLabel } from './measures';
import { SeekStrip, VolumeSlider } from './Sliders';

export type Sound = { volume: number; muted: boolean };

type Player = { playback: LessonPlayback; controls: ControlsVisibility };

function TimeLabel({ playback, controls }: Player) {
  const { duration } = useSignal(playback.state);
  const [showsRemaining, setShowsRemaining] = useState(true);
  const time = timeLabel(useSignal(playback.position), duration, showsRemaining);

  function toggle() {
    controls.show();
    setShowsRemaining(!showsRemaining);
  }
  return (
    <Touchable label={`${showsRemaining ? 'Remaining' : 'Elapsed'} time ${time}`} onPress={toggle} style={styles.end}>
      <Text style={styles.time}>{time}</Text>
    </Touchable>
  );
}

type Props = Player & {
  hideDuration?: boolean;
  sound: Sound;
  onSound: (sound: Sound) => void;
  onSeeking: (isSeeking: boolean) => void;
  /** Omit for the last video. */
  onNext?: () => void;
};

export function BottomBar({ playback, controls, hideDuration, sound, onSound, onSeeking, onNext }: Props) {
  const { phase } = useSignal(playback.state);
  return (
    <View pointerEvents="box-none" style={styles.bar}>
      <LinearGradient pointerEvents="none" colors={['#00000000', '#000000B3']} style={StyleSheet.absoluteFill} />
      {!hideDuration && <SeekStrip playback={playback} controls={controls} onSeeking={onSeeking} />}
      <View pointerEvents="box-none" style={styles.row}>
        <PlayerButton
          icon={sound.muted ? 'volume-off' : 'volume-up'}
          label={sound.muted ? 'Sound on' : 'Sound off'}
          size={24}
          onPress={() => onSound({ ...sound, muted: !sound.muted })}
        />
        <VolumeSlider
          controls={controls}
          initial={sound.volume}
          onChange={(volume) => onSound({ volume, muted: volume === 0 })}
        />
        {phase === 'ended' && onNext ? (
          <Touchable label="Next" onPress={onNext} style={styles.end}>
            <Text style={styles.next}>Next</Text>
            <MaterialIcons name="skip-next" size={24} color={palette.pureWhite} />
          </Touchable>
        ) : (
          !hideDuration && <TimeLabel playback={playback} controls={controls} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingTop: 16, paddingBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 8, paddingRight: 20 },
  end: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  time: { ...textStyles.note, color: palette.pureWhite, fontVariant: ['tabular-nums'] },
  next: { ...textStyles.label, color: palette.pureWhite },
});
