import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Labelled } from '@/components/forms/Labelled';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

type Cell = { name: string; selected?: boolean };

type Props = {
  feedSpaces: Cell[];
  selectFeed: (index: number) => void;
  /** If it has a name, an extra cell is rendered before the others. */
  selectAllObj?: { id?: string; name?: string };
  selectAll?: boolean;
  selectAllFeeds?: () => void;
  /** Treats every cell as an entry of `feedSpaces`, with no "select all". */
  noSelectAll?: boolean;
  headerText?: string;
};

/** Lets the creator select the feeds to publish to. */
export function FeedSelector(props: Props) {
  const { feedSpaces, selectFeed, selectAllObj = {}, selectAll = false, selectAllFeeds, noSelectAll = false } = props;
  const { name } = selectAllObj;
  const cells: Cell[] = name ? [{ name }, ...feedSpaces] : feedSpaces;

  return (
    <Labelled required label={props.headerText || 'Select feeds to post on'}>
      <View style={styles.grid}>
        {cells.map((cell, index) => {
          const isAll = index === 0 && !noSelectAll;
          const checked = isAll ? selectAll : !!cell.selected;
          return (
            <Pressable
              key={index}
              accessibilityRole="checkbox"
              accessibilityLabel={cell.name}
              aria-checked={checked}
              onPress={() => (isAll ? selectAllFeeds?.() : selectFeed(noSelectAll ? index : index - 1))}
              style={styles.cell}
            >
              <Ionicons
                name={checked ? 'checkbox' : 'square-outline'}
                size={22}
                color={checked ? themeColors.primary_color : palette.hint}
              />
              <Text numberOfLines={1} style={styles.name}>
                {cell.name}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </Labelled>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%', minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 8 },
  name: { flex: 1, ...fontStyles.CircularStdBook, fontSize: 15, color: palette.textBlack },
});
