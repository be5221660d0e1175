import { Pressable, StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { Text } from '@/components/text/Text';

type Props = { topic: string; selected: boolean; dark: boolean; onPress: () => void };

export function TopicChip({ topic, selected, dark, onPress }: Props) {
  const fill = dark ? palette.blackVar2 : themeColors.secondary_color;
  const line = dark ? '#646464' : palette.gray;
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={topic}
      aria-checked={selected}
      onPress={onPress}
      style={({ pressed }) => [styles.target, pressed && styles.pressed]}
    >
      <View style={[styles.box, selected ? { backgroundColor: fill, borderColor: fill } : { borderColor: line }]}>
        <Text style={[styles.text, { color: selected ? palette.pureWhite : line }]}>{topic}</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // The gap between rows of chips is part of the touch target.
  target: { maxWidth: '100%', minHeight: 46, paddingVertical: 5 },
  pressed: { opacity: 0.6 },
  box: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 2,
    backgroundColor: palette.pureWhite,
  },
  text: { fontSize: 14, lineHeight: 20 },
});
