import { useRoute } from '@react-navigation/native';
import { useEffect, useId, useState } from 'react';
import { View } from 'react-native';

import { TabRow } from '@/components/buttons/TabRow';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { isOwnerRole } from '@/state/community/rights';
import { resetFilterSort } from '@/state/slices/searchSlice';
import { store, useAppSelector } from '@/state/store';

import { CardList } from '../CardList';
import { NO_RESULTS } from '../emptyTexts';
import { titleOf } from '../kinds';
import { page } from '../OfferingCard';
import { OfferingSearchBar, PLACEHOLDERS } from '../OfferingSearchBar';
import { useOwnPackages, useRows, useSearch, useTabNames } from '../queries';
import { usePackagesSheet } from '../usePackagesSheet';
import { type ListRoute, LISTS } from './lists';

function useList() {
  const { name, params } = useRoute();
  const metadata = useAppSelector(({ communityMetadata }) => communityMetadata);
  const role = useAppSelector(({ community }) => community.follower_roles?.name);
  const hidesPastEvents = useAppSelector(({ activeComm }) => activeComm.webinarConfig?.hide_past_webinar);
  return LISTS[name as ListRoute]({
    ...params,
    mergesEvents: metadata.merge_events_webinars,
    hasMasterPackage: metadata.user_purchased_master_package,
    hidesPastEvents,
    isAdmin: role === undefined ? undefined : isOwnerRole(role),
  });
}

/** The screen of every route in `LISTS`. */
export default function CatalogList() {
  const { kind, title, flags, tabs, firstTab = 0, tabLook, search } = useList();
  const tabNames = useTabNames();
  const visit = useId();
  const [tabIndex, setTabIndex] = useState(firstTab);
  const tab = tabs[tabIndex] ?? tabs[0];
  const own = useRows(tab.source, visit);
  useRows((tabs.find(({ preloads }) => preloads) ?? tab).source, visit);

  const { terms, isOn, isDue } = useSearch();
  const isSearching = isOn && !!search;
  const results = useRows(search?.source(terms) ?? tab.source, `${visit} search`, {
    enabled: isSearching && isDue,
    gcTime: 0,
  });
  const endsWithScreen = search?.endsWithScreen;
  useEffect(() => (endsWithScreen ? () => void store.dispatch(resetFilterSort()) : undefined), [endsWithScreen]);

  const { sheet, openPackageSheet, filterBy } = usePackagesSheet();
  const ownPackages = useOwnPackages(search?.filter === 'own').data ?? [];
  const packages = search?.filter === 'listed' ? (own.firstPage?.packages ?? []) : ownPackages;
  const hasFilter = search?.filter === 'listed' || (!!search?.filter && packages.length > 0);

  const { part } = tab;
  const labels = tabs.map(({ label = '', part }) =>
    part && own.data ? `${label} (${own.data.filter(part.counts).length})` : label,
  );
  const hasTabs = tabs.length > 1 && !isSearching;

  return (
    <View style={page}>
      <CommunityScreenHeader title={title || titleOf(tabNames, kind)} titleLeft />
      {search && (
        <OfferingSearchBar
          placeholder={search.placeholder ?? PLACEHOLDERS[search.side]}
          openPackageSelection={hasFilter ? () => filterBy(packages) : undefined}
        />
      )}
      {hasTabs && <TabRow labels={labels} selected={tabs.indexOf(tab)} onSelect={setTabIndex} look={tabLook} />}
      <CardList
        key={isSearching ? JSON.stringify(terms) : tabIndex}
        kind={kind}
        query={isSearching ? results : { ...own, data: part ? own.data?.filter(part.shows) : own.data }}
        flags={{ ...flags, ...(!isSearching && tab.flags), openPackageSheet }}
        empty={isSearching ? NO_RESULTS : tab.empty}
      />
      {sheet}
    </View>
  );
}
