import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TabRow } from '@/components/buttons/TabRow';
import { Touchable } from '@/components/buttons/Touchable';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { LongList } from '@/components/lists/LongList';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { NO_RESULTS, NOTHING } from '../emptyTexts';
import { CARD_ROW_HEIGHT, type CardFlags, CardSkeleton, listEnd, page } from '../OfferingCard';
import { OfferingSearchBar, PLACEHOLDERS } from '../OfferingSearchBar';
import { useTabNames } from '../queries';
import type { Side } from '../sources';
import { useDisclaimer } from '../useDisclaimer';
import { usePackagesSheet } from '../usePackagesSheet';
import { ordered } from './sections';
import { rowsOf, StoreRow } from './StoreRow';
import { useStore } from './useStore';

const ACCESS = 'You have access to the following package/s';

const FLAGS: Record<Side, CardFlags> = {
  offered: { fromOfferings: true },
  bought: { fromPurchases: true, cardType: 'full_width_image' },
};

const AccessRow = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.header}>
    <Touchable label={ACCESS} onPress={onPress} style={styles.access}>
      <Text style={styles.accessText}>{ACCESS}</Text>
      <Ionicons name="information-circle-outline" size={20} color={palette.grayBase1} />
    </Touchable>
  </View>
);

function StoreSide({ side }: { side: Side }) {
  const tabNames = useTabNames();
  const { query, packages, isSearching, hasLoaded } = useStore(side);
  const { sheet, openPackageSheet, showAll, filterBy } = usePackagesSheet();
  const { dialog, showDisclaimer } = useDisclaimer();
  const flags = { ...FLAGS[side], openPackageSheet, showDisclaimer };
  const hasCourseTabs = side === 'bought' && !isSearching;
  const rows = query.data && ordered(query.data, tabNames).flatMap((section) => rowsOf(section, hasCourseTabs));

  return (
    <>
      <OfferingSearchBar
        placeholder={PLACEHOLDERS[side]}
        openPackageSelection={packages.length ? () => filterBy(packages) : undefined}
      />
      <LongList
        key={String(isSearching)}
        query={{ ...query, data: rows }}
        keyExtractor={({ key }) => key}
        getItemType={({ type }) => type}
        renderItem={({ item }) => <StoreRow row={item} side={side} flags={flags} />}
        estimatedItemSize={CARD_ROW_HEIGHT * 0.75}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        ListHeaderComponent={
          hasLoaded && packages.length > 0 ? <AccessRow onPress={() => showAll(packages)} /> : undefined
        }
        loading={<CardSkeleton />}
        empty={isSearching ? NO_RESULTS : NOTHING[side]}
        end={listEnd}
      />
      {sheet}
      {dialog}
    </>
  );
}

const SIDES = ['offered', 'bought'] as const;

/** A few cards of each kind. Without a `side`, the member switches between the two. */
export function StoreTab({ title, side }: { title: string; side?: Side }) {
  const [chosen, setChosen] = useState(0);
  const shown = side ?? SIDES[chosen]!;
  return (
    <View style={page}>
      <CommunityScreenHeader title={title} hideBack titleLeft margin={20} />
      {!side && (
        <View style={styles.switch}>
          <TabRow labels={['Offerings', 'Purchases']} selected={chosen} onSelect={setChosen} look="switch" />
        </View>
      )}
      <StoreSide key={shown} side={shown} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Evens out the switch's own margins and the search bar's padding to 12.
  switch: { marginTop: 4, marginBottom: -8 },
  header: { paddingHorizontal: 20, paddingVertical: 4 },
  access: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: palette.blackVar2,
  },
  accessText: { ...textStyles.note, flex: 1, color: palette.pureWhite },
});
