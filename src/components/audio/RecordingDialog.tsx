import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { convertToTimeFormat } from '@/lib/format/words';

import { DialogFrame } from '../dialogs/DialogFrame';
import { Text } from '../text/Text';

function Pulse({ color = themeColors.primary_color }: { color?: string }) {
  const progress = useSharedValue(0);
  useEffect(() => progress.set(withRepeat(withTiming(1, { duration: 1000 }), -1)), [progress]);
  const growing = useAnimatedStyle(() => ({ opacity: 1 - progress.get() / 2, transform: [{ scale: progress.get() }] }));
  return <Animated.View style={[styles.pulse, { backgroundColor: color }, growing]} />;
}

type Props = {
  visible: boolean;
  seconds: number;
  onStop: () => void;
  /** Called on a backdrop press or the back button; without it they do nothing. */
  onDismiss?: () => void;
  /** Leaves `onDismiss` to the back button alone. */
  ignoresBackdrop?: boolean;
  pulseColor?: string;
};

export const RecordingDialog = ({ visible, seconds, onStop, onDismiss, ignoresBackdrop, pulseColor }: Props) => (
  <DialogFrame
    label="Recording"
    visible={visible}
    onClose={() => onDismiss?.()}
    dim={0.5}
    hidesKeyboard
    ignoresBackdrop={ignoresBackdrop}
    style={styles.card}
  >
    <View aria-hidden style={styles.stage}>
      <Pulse color={pulseColor} />
      <View style={styles.disc}>
        <Ionicons name="mic" size={32} color={palette.pureWhite} />
      </View>
    </View>
    <Text style={styles.title}>Recording</Text>
    <Text role="timer" style={styles.time}>
      {convertToTimeFormat(seconds)}
    </Text>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="STOP RECORDING"
      onPress={onStop}
      style={({ pressed }) => [styles.stop, pressed && styles.pressed]}
    >
      <Ionicons name="stop" size={18} color={palette.pureWhite} />
      <Text style={styles.stopText}>STOP RECORDING</Text>
    </Pressable>
  </DialogFrame>
);

const round = { alignItems: 'center', justifyContent: 'center', borderRadius: 56 } as const;

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 24, borderRadius: 16, backgroundColor: palette.pureWhite },
  stage: { ...round, width: 112, height: 112 },
  pulse: { ...StyleSheet.absoluteFill, ...round },
  disc: { ...round, width: 64, height: 64, backgroundColor: themeColors.primary_color },
  title: { marginTop: 16, fontSize: 16, color: palette.grayLight },
  time: { ...fontStyles.CircularStdMedium, fontSize: 32, fontVariant: ['tabular-nums'], color: palette.textBlack },
  stop: {
    alignSelf: 'stretch',
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    marginTop: 24,
    borderRadius: 12,
    backgroundColor: palette.danger,
  },
  pressed: { opacity: 0.7 },
  stopText: { ...fontStyles.CircularStdMedium, fontSize: 16, color: palette.pureWhite },
});
