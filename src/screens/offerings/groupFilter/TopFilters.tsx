import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Chip } from '@/components/buttons/Chip';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { themeColors } from '@/config/theme';
import { showSnackbar } from '@/state/snackbar';

import { type Choice, problemOf, select } from './choice';
import { FilterOptions, SortOptions } from './sheets';

const primary = themeColors.primary_color;

/** The chip bar with its two sheets. */
export function TopFilters({ choice, onChoose }: { choice: Choice; onChoose: (choice: Choice) => void }) {
  const filterSheet = useSheet();
  const sortSheet = useSheet();
  // Each opening starts a new draft.
  const [openings, setOpenings] = useState(0);

  function openFilters() {
    setOpenings(openings + 1);
    filterSheet.open();
  }

  function toggle(groupIndex: number, valueId: string, selected: boolean) {
    const next = select(choice, groupIndex, selected, valueId);
    const problem = problemOf([next.filters[groupIndex]!]);
    if (problem) showSnackbar(problem);
    else onChoose(next);
  }

  function chooseInSheet(next: Choice) {
    filterSheet.close();
    sortSheet.close();
    onChoose(next);
  }

  return (
    <View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.bar}>
        <Chip label="Filters" icon="filter" onPress={openFilters} />
        <Chip label="Sort by" icon="chevron-down" onPress={sortSheet.open} />
        {choice.filters.flatMap(({ f_name, f_value }, groupIndex) =>
          f_value
            .filter(({ show_on_top }) => show_on_top)
            .map(({ name, selected }) => (
              <Chip
                key={`${f_name.id} ${name.id}`}
                role="checkbox"
                label={name.display_name}
                selected={selected}
                {...(selected && { icon: 'close-circle', color: primary, style: styles.selected })}
                onPress={() => toggle(groupIndex, name.id, !selected)}
              />
            )),
        )}
      </ScrollView>
      <Sheet label="Filter" visible={filterSheet.visible} onClose={filterSheet.close}>
        <FilterOptions key={openings} choice={choice} onChoose={chooseInSheet} onClose={filterSheet.close} />
      </Sheet>
      <Sheet label="Sort" visible={sortSheet.visible} onClose={sortSheet.close}>
        <SortOptions choice={choice} onChoose={chooseInSheet} onClose={sortSheet.close} />
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { gap: 8, paddingHorizontal: 16, paddingVertical: 4 },
  selected: { borderColor: primary, backgroundColor: `${primary}14` },
});
