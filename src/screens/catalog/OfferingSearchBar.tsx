import { StyleSheet, View } from 'react-native';

import { Chip, ChipRow } from '@/components/buttons/Chip';
import { IconButton } from '@/components/buttons/IconButton';
import { SearchField } from '@/components/forms/SearchField';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { setFilterSort, setSearchText } from '@/state/slices/searchSlice';
import { store, useAppSelector } from '@/state/store';

type Props = { placeholder: string; /** Adds the package filter button. */ openPackageSelection?: () => void };

export const PLACEHOLDERS = { bought: 'Search purchases', offered: 'Search offerings' };

/** Edits the search that all lists share. Without a filter button, a chip shows a filter that was set elsewhere. */
export function OfferingSearchBar({ placeholder, openPackageSelection }: Props) {
  const { searchText, package: packageId } = useAppSelector(({ searchSlice }) => searchSlice.filterSort);
  return (
    <View style={styles.bar}>
      <View style={styles.row}>
        <SearchField
          placeholder={placeholder}
          value={searchText}
          onChangeText={(text) => store.dispatch(setSearchText(text))}
          style={styles.field}
        />
        {openPackageSelection && (
          <IconButton
            icon="filter"
            label={packageId ? 'Filter by package, on' : 'Filter by package'}
            color={packageId ? palette.pureWhite : palette.black}
            onPress={openPackageSelection}
            style={[styles.filter, !!packageId && styles.filtering]}
          />
        )}
      </View>
      {!!packageId && !openPackageSelection && (
        <ChipRow>
          <Chip label="Package filter" selected onRemove={() => store.dispatch(setFilterSort({ package: '' }))} />
        </ChipRow>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingHorizontal: 20, paddingTop: 12, paddingBottom: 8 },
  row: { flexDirection: 'row', gap: 8 },
  field: { flex: 1 },
  filter: {
    width: 48,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.inputBorder,
    backgroundColor: palette.pureWhite,
  },
  filtering: { borderColor: themeColors.primary_color, backgroundColor: themeColors.primary_color },
});
