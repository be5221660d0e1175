import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { Sheet } from '../overlays/Sheet';
import { playbackRates } from './playback';

type Props = {
  visible: boolean;
  rate: number;
  rates?: number[];
  full?: boolean;
  /** Adds icons to the title and to "Cancel". */
  icons?: boolean;
  onClose: (rate?: number) => void;
};

const labelOf = (rate: number) => (rate === 1 ? 'Normal' : `${rate} x`);

export const RateSheet = ({ visible, rate, rates = playbackRates, full = true, icons = false, onClose }: Props) => (
  <Sheet label="Playback speed" visible={visible} onClose={() => onClose()} full={full}>
    <View style={styles.heading}>
      {icons && <Ionicons name="play-circle-outline" size={24} color={palette.textBlack} />}
      <Text style={styles.title}>Playback Speed</Text>
    </View>
    {rates.map((choice) => (
      <Pressable
        key={choice}
        accessibilityRole="radio"
        aria-label={labelOf(choice)}
        aria-checked={choice === rate}
        onPress={() => onClose(choice)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <View style={styles.mark}>
          {choice === rate && <Ionicons name="checkmark" size={20} color={palette.textBlack} />}
        </View>
        <Text style={styles.label}>{labelOf(choice)}</Text>
      </Pressable>
    ))}
    <Pressable accessibilityRole="button" aria-label="Cancel" onPress={() => onClose()} style={styles.row}>
      <View style={styles.mark}>
        {icons && <Ionicons name="close-circle-outline" size={22} color={palette.danger} />}
      </View>
      <Text style={[styles.label, styles.cancel]}>Cancel</Text>
    </Pressable>
  </Sheet>
);

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16 },
  title: { ...fontStyles.CircularStdMedium, fontSize: 18, color: palette.textBlack },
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
