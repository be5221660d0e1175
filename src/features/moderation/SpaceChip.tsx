import { StyleSheet, Text, View } from 'react-native';

import { palette } from '@/config/palette';
import { carriesWhite } from '@/config/readable';
import { textStyles } from '@/config/textStyles';
import { findNameById } from '@/lib/format/words';
import { useAppSelector } from '@/state/store';

/** By the first character of the space's name. */
// prettier-ignore
const spaceNameColors: Partial<Record<string, string>> = {
  a: '#FFCAD4', b: '#FDCEDF', c: '#FFD4B2', d: '#FFE69E', e: '#FFE9D3', f: '#C4D7B2', g: '#A7D5E1', h: '#93E1D8',
  i: '#A2D2FF', j: '#BDE0FE', k: '#ABC4FF', l: '#CADAFF', m: '#D4BBFC', n: '#E4BEF8', o: '#DFCCFB', p: '#EED5FB',
  q: '#D0F4BA', r: '#E9EDC9', s: '#FFF2CC', t: '#F5F0BB', u: '#E7F9C4', v: '#E3F4F4', w: '#E1EFF6', x: '#FEF0EF',
  y: '#F9F9F9', z: '#DDFFF7', 0: '#ffdde1', 1: '#f7797d', 2: '#2C5364', 3: '#6DD5FA', 4: '#99f2c8', 5: '#ffd452',
  6: '#FF4B2B', 7: '#78ffd6', 8: '#3f2b96', 9: '#40E0D0', '': 'lightblue', '.': 'gray',
};

/** A feed space's name on its colour. An unknown space has neither. */
export function SpaceChip({ id }: { id: string }) {
  const name = useAppSelector(({ spaces }) => findNameById(spaces.spaces, id));
  const backgroundColor = name === null ? undefined : spaceNameColors[name.charAt(0).toLowerCase()];
  const isDark = !!backgroundColor?.startsWith('#') && carriesWhite(backgroundColor);
  return (
    <View style={[styles.chip, { backgroundColor }]}>
      <Text numberOfLines={1} style={[textStyles.caption, { color: isDark ? palette.pureWhite : palette.textBlack }]}>
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { flexShrink: 1, paddingHorizontal: 8, paddingVertical: 4, borderRadius: 12 },
});
