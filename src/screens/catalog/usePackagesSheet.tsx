import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type PackageRecord, type PackageRef } from '@/api/records';
import { Touchable } from '@/components/buttons/Touchable';
import { Sheet } from '@/components/overlays/Sheet';
import { SheetTitle } from '@/components/overlays/SheetTitle';
import { useSheet } from '@/components/overlays/useSheet';
import { Image } from '@/components/pictures/Image';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { openPackagePage } from '@/state/links/salesPage';
import { setFilterSort } from '@/state/slices/searchSlice';
import { store, useAppSelector } from '@/state/store';

import { packageRefOf } from './cards/cardRules';

/** A press on a package filters the lists if `filters`, and opens its buy page otherwise. */
type Content = { title: string; packages: PackageRef[]; filters?: boolean };

const ALL = 'Packages list';

function PackagesSheet({
  title,
  packages,
  filters,
  visible,
  close,
}: Content & { visible: boolean; close: () => void }) {
  const selectedId = useAppSelector(({ searchSlice }) => searchSlice.filterSort.package);

  function choose({ id, refCode }: PackageRef) {
    close();
    if (filters) store.dispatch(setFilterSort({ package: id === selectedId ? '' : id }));
    else void openPackagePage(refCode);
  }

  const header = (
    <View style={styles.header}>
      <SheetTitle title={title} onClose={close} />
    </View>
  );
  return (
    <Sheet
      visible={visible}
      label={title}
      onClose={close}
      height={packages.length > 3 ? 60 : 30}
      frame={{ header, footer: null }}
    >
      {!packages.length && <Text style={styles.none}>No Packages</Text>}
      {packages.map((entry) => {
        const isSelected = entry.id === selectedId;
        return (
          <Touchable
            key={entry.id}
            label={entry.name}
            role={filters ? 'checkbox' : 'button'}
            aria-checked={filters ? isSelected : undefined}
            highlight
            onPress={() => choose(entry)}
            style={[styles.row, isSelected && styles.selected]}
          >
            {entry.logo ? (
              <Image source={entry.logo} contentFit="contain" style={styles.logo} />
            ) : (
              <Ionicons name="cube-outline" size={24} color={palette.grayLight} />
            )}
            <Text style={styles.name}>{entry.name}</Text>
            {!filters && <Ionicons name="open-outline" size={18} color={palette.grayLight} />}
            {filters && isSelected && <Ionicons name="checkmark" size={20} color={palette.textBlack} />}
          </Touchable>
        );
      })}
    </Sheet>
  );
}

/** A screen's package sheet, with one opener for each purpose. */
export function usePackagesSheet() {
  const { visible, open, close } = useSheet();
  const [content, setContent] = useState<Content>({ title: ALL, packages: [] });
  function show(next: Content) {
    setContent(next);
    open();
  }
  return {
    sheet: <PackagesSheet {...content} visible={visible} close={close} />,
    isOpen: visible,
    /** For a card's package strip. */
    openPackageSheet: (packages: PackageRef[]) =>
      show({ title: 'This offering is a part of following package/s', packages }),
    showAll: (records: PackageRecord[]) => show({ title: ALL, packages: records.map(packageRefOf) }),
    filterBy: (records: PackageRecord[]) => show({ title: ALL, packages: records.map(packageRefOf), filters: true }),
  };
}

const styles = StyleSheet.create({
  header: { paddingVertical: 8, borderBottomWidth: 1, borderColor: palette.seperator },
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  selected: { backgroundColor: palette.grayVar3 },
  logo: { width: 24, height: 24, borderRadius: 4 },
  name: { ...textStyles.body, flex: 1 },
  none: { ...textStyles.note, padding: 16 },
});
