import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { convertToTimeFormat } from '@/lib/format/words';

import { IconButton } from '../buttons/IconButton';
import { ProgressBar } from '../ProgressBar';
import { useSound } from './useSound';

type Props = {
  /** Stable across renders; unique to this sound in this place. */
  id: string;
  asset_url: string | undefined;
  /** In seconds. */
  audio_length?: number;
  showTimestamp?: boolean;
};

/** An inline player for one audio file. */
export function CustomAudioPlayer({ id, asset_url, audio_length, showTimestamp = false }: Props) {
  const { isLoading, isPlaying, position, progress, toggle } = useSound(id, asset_url, audio_length);
  return (
    <View style={[styles.strip, !showTimestamp && styles.high]}>
      {isLoading ? (
        <View style={styles.control}>
          <ActivityIndicator accessibilityLabel="Loading sound" size="large" color={themeColors.primary_color} />
        </View>
      ) : (
        <IconButton
          icon={isPlaying ? 'pause' : 'play'}
          label={isPlaying ? 'Pause sound' : 'Play sound'}
          size={30}
          color={palette.soundButton}
          onPress={toggle}
          style={styles.control}
        />
      )}
      <View style={styles.progress}>
        {showTimestamp && <Text style={styles.time}>{convertToTimeFormat(position)}</Text>}
        <ProgressBar percent={progress * 100} height={7} trackColor={palette.soundTrack} style={styles.track} />
        {showTimestamp && <Text style={styles.time}>{convertToTimeFormat(audio_length)}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    height: 60,
    flexDirection: 'row',
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.seperator,
    backgroundColor: palette.soundStrip,
  },
  high: { height: 100 },
  control: { width: 58, alignItems: 'center', justifyContent: 'center', backgroundColor: palette.soundButtonGround },
  progress: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  time: { fontSize: 12, fontVariant: ['tabular-nums'], color: palette.textBlack },
  track: { flex: 1 },
});
