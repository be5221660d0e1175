import { useIsFocused } from '@react-navigation/native';
import { useEffect, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PackageRecord } from '@/api/records';
import { Chip } from '@/components/buttons/Chip';
import { ScrollingRow, TabRow } from '@/components/buttons/TabRow';
import { useBackKey } from '@/components/useBackKey';
import { Header } from '@/features/home/Header';
import { resetFilterSort } from '@/state/slices/searchSlice';
import { setPackagesList } from '@/state/slices/spaces';
import { store, useAppSelector } from '@/state/store';

import { CardList } from '../CardList';
import { NO_RESULTS, noProducts } from '../emptyTexts';
import { titleOf } from '../kinds';
import { page } from '../OfferingCard';
import { OfferingSearchBar } from '../OfferingSearchBar';
import { useRows, useSearch, useTabNames } from '../queries';
import { created, createdEvents, found, type Source } from '../sources';
import { usePackagesSheet } from '../usePackagesSheet';
import { CreateStrip } from './CreateStrip';
import { type Section, SECTIONS } from './sections';

const clearSearch = () => void store.dispatch(resetFilterSort());

type ChipProps = {
  label: string;
  source: Source;
  visit: string;
  isFixed?: boolean;
  selected: boolean;
  onPress: () => void;
};

/** Loads its section's first page. A section that failed keeps its chip, so that the error can be seen and retried. */
function SectionChip({ source, visit, isFixed, ...chip }: ChipProps) {
  const { data, error } = useRows(source, visit);
  const isShown = isFixed || (data ? data.length > 0 : !!error || chip.selected);
  return isShown && <Chip {...chip} role="radio" style={styles.chip} />;
}

export default function MyProducts() {
  const visit = useId();
  const isFocused = useIsFocused();
  const tabNames = useTabNames();
  const space_id = useAppSelector(({ spaces }) => spaces.activeSpace?.space_id);
  const mergesEvents = useAppSelector(({ communityMetadata }) => communityMetadata.merge_events_webinars);
  const [section, setSection] = useState(SECTIONS[0]);
  const [showsPast, setShowsPast] = useState(false);
  const { kind } = section;
  const isEvents = kind === 'events';

  const nameOf = ({ name, kind }: Section) => name ?? titleOf(tabNames, kind);
  const sourceOf = ({ kind, limit }: Section) => created(kind, limit, kind === 'spaces' ? { space_id } : undefined);
  const listed = useRows(sourceOf(section), visit);
  const pastEvents = useRows(createdEvents('past'), visit, { enabled: showsPast });
  const packages = useRows(created('packages'), visit).data as PackageRecord[] | undefined;
  useEffect(() => void (packages && store.dispatch(setPackagesList(packages))), [packages]);

  const { sheet, isOpen, openPackageSheet, filterBy } = usePackagesSheet();
  const { terms, isOn, isDue } = useSearch();
  const results = useRows(found('offered', kind, 12)(terms), visit, { enabled: isDue, gcTime: 0 });
  useEffect(clearSearch, []);
  useBackKey(isFocused && isOn && !isOpen, clearSearch);

  function select(next: Section) {
    clearSearch();
    setSection(next);
  }

  const hasItems = !!listed.data?.length || (isEvents && !!pastEvents.data?.length);
  const empty = isEvents && mergesEvents ? noProducts('No Events') : section.empty;
  return (
    <View style={page}>
      <Header headerDesc={{ name: 'My Products' }} isFeed />
      <CreateStrip />
      {(hasItems || isOn) && (
        <OfferingSearchBar
          placeholder={`Search ${nameOf(section)}`}
          openPackageSelection={section.hasFilter && packages?.length ? () => filterBy(packages) : undefined}
        />
      )}
      <View style={styles.chips}>
        <ScrollingRow role="radiogroup" selected={SECTIONS.indexOf(section)}>
          {SECTIONS.map((entry) => (
            <SectionChip
              key={entry.kind}
              label={nameOf(entry)}
              source={sourceOf(entry)}
              visit={visit}
              isFixed={entry.isFixed}
              selected={entry === section}
              onPress={() => select(entry)}
            />
          ))}
        </ScrollingRow>
      </View>
      {isEvents && !isOn && (
        <TabRow
          labels={['Upcoming events', 'Past events']}
          selected={Number(showsPast)}
          onSelect={(index) => setShowsPast(index === 1)}
        />
      )}
      <CardList
        key={JSON.stringify([kind, showsPast, terms])}
        kind={kind}
        query={isOn ? results : isEvents && showsPast ? pastEvents : listed}
        flags={{ fromProducts: true, openPackageSheet }}
        empty={isOn ? NO_RESULTS : empty}
      />
      {sheet}
    </View>
  );
}

const styles = StyleSheet.create({ chips: { paddingVertical: 4 }, chip: { marginRight: 8 } });
