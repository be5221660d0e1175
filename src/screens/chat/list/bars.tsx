import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import type { ChatChip } from '@/api/account/settings';
import { Chip, ChipRow } from '@/components/buttons/Chip';
import { useIsNarrow } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

type ChipsProps = { chips: ChatChip[]; selected: string; onSelect: (key: string) => void };

export function Chips({ chips, selected, onSelect }: ChipsProps) {
  const isNarrow = useIsNarrow();
  return (
    <ChipRow role="radiogroup" aria-label="Kind of chats" style={[styles.chips, isNarrow && styles.narrowChips]}>
      {chips.map(({ type, key, value }) => (
        <Chip
          key={type}
          role="radio"
          label={value}
          selected={key === selected}
          color={key === selected ? palette.lightGray : palette.gray}
          onPress={() => onSelect(key)}
          style={[styles.chip, isNarrow && styles.narrowChip, key === selected && styles.selectedChip]}
          textStyle={fontStyles.LatoMedium}
        />
      ))}
    </ChipRow>
  );
}

/** Switches between all chats and the pinned ones. */
export const PinnedHeader = ({ isOn, onToggle }: { isOn: boolean; onToggle: () => void }) => {
  const color = isOn ? palette.blackVar : palette.slate;
  return (
    <View style={styles.header}>
      <Ionicons aria-hidden name="chatbubble-ellipses" size={18} color={color} />
      <Text style={[styles.title, { color }]}>{isOn ? 'Pinned Chats' : 'Chats'}</Text>
      <Pressable
        accessibilityRole="switch"
        accessibilityLabel="Pinned chats only"
        aria-checked={isOn}
        onPress={onToggle}
        style={({ pressed }) => [styles.target, pressed && styles.pressed]}
      >
        <View style={[styles.disc, isOn && styles.darkDisc]}>
          <Ionicons name="pin" size={18} color={isOn ? palette.pureWhite : palette.blackVar} />
        </View>
      </Pressable>
    </View>
  );
};

const styles = StyleSheet.create({
  chips: { columnGap: 8, paddingHorizontal: 16, paddingVertical: 4 },
  narrowChips: { columnGap: 4, paddingHorizontal: 12 },
  target: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  chip: { paddingHorizontal: 12, borderColor: palette.gray },
  narrowChip: { paddingHorizontal: 7 },
  selectedChip: { borderColor: palette.lightPink, backgroundColor: themeColors.secondary_color },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 16, paddingRight: 12 },
  title: { ...fontStyles.CircularStdMedium, flex: 1, fontSize: 16 },
  disc: { padding: 9, borderRadius: 18, backgroundColor: palette.grayVar3 },
  darkDisc: { backgroundColor: palette.blackVar },
});
