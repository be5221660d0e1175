import { Chip } from '@/components/buttons/Chip';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

type Props = { topic: string; selected: boolean; dark: boolean; onPress: () => void };

export function TopicChip({ topic, selected, dark, onPress }: Props) {
  const fill = dark ? palette.blackVar2 : themeColors.secondary_color;
  const line = dark ? '#646464' : palette.gray;
  return (
    <Chip
      role="checkbox"
      label={topic}
      selected={selected}
      color={selected ? palette.pureWhite : line}
      numberOfLines={3}
      onPress={onPress}
      style={[{ borderRadius: 2 }, selected ? { backgroundColor: fill, borderColor: fill } : { borderColor: line }]}
    />
  );
}
