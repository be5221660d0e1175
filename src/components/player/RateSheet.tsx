import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { Sheet } from '../overlays/Sheet';
import { playbackRates } from './playback';

type Props = { visible: boolean; rate: number; onClose: (rate?: number) => void };

export const RateSheet = ({ visible, rate, onClose }: Props) => (
  <Sheet label="Playback speed" visible={visible} onClose={() => onClose()} full>
    <Text style={styles.title}>Playback Speed</Text>
    {playbackRates.map((choice) => (
      <Pressable
        key={choice}
        accessibilityRole="radio"
        aria-checked={choice === rate}
        onPress={() => onClose(choice)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <View style={styles.mark}>
          {choice === rate && <Ionicons name="checkmark" size={20} color={palette.textBlack} />}
        </View>
        <Text style={styles.label}>{choice === 1 ? 'Normal' : `${choice} x`}</Text>
      </Pressable>
    ))}
    <Pressable accessibilityRole="button" onPress={() => onClose()} style={styles.row}>
      <View style={styles.mark} />
      <Text style={[styles.label, styles.cancel]}>Cancel</Text>
    </Pressable>
  </Sheet>
);

const styles = StyleSheet.create({
  title: { ...fontStyles.CircularStdMedium, fontSize: 18, padding: 16, color: palette.textBlack },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 52,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: palette.seperator,
  },
  pressed: { backgroundColor: palette.itemSep },
  mark: { width: 24 },
  label: { ...fontStyles.CircularStdBook, fontSize: 16, color: palette.textBlack },
  cancel: { color: palette.danger },
});
