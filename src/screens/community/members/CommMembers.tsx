import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MemberListEntry } from '@/api/community/members';
import { Chip } from '@/components/buttons/Chip';
import { SearchField } from '@/components/forms/SearchField';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { LongList, type RowsQuery } from '@/components/lists/LongList';
import { SwipeTabs } from '@/components/lists/SwipeTabs';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { isOwnerRole } from '@/state/community/rights';
import { useAppSelector } from '@/state/store';

import { hasName, searchTextOf, STAFF_TABS } from './memberList';
import { MEMBER_ROW_HEIGHT, MemberRow } from './MemberRow';
import { useMemberMenu } from './useMemberMenu';
import { useMembers, useMemberSearch } from './useMembers';

type ListProps = {
  query: RowsQuery<MemberListEntry>;
  /** The plural name of the role that the list is limited to. */
  staff?: string;
  isSearch?: boolean;
  onMenu: (member: MemberListEntry) => void;
};

const NOTHING_FOUND = 'No search results found';

const MemberList = ({ query, staff: name, isSearch, onMenu }: ListProps) => (
  <LongList
    query={query}
    keyExtractor={({ user_id }) => user_id}
    renderItem={({ item }) => <MemberRow member={item} onMenu={onMenu} />}
    estimatedItemSize={MEMBER_ROW_HEIGHT}
    recycleItems
    onEndReachedThreshold={1}
    keyboardShouldPersistTaps="handled"
    keyboardDismissMode="on-drag"
    empty={
      isSearch
        ? { icon: 'search-outline', subText: NOTHING_FOUND }
        : {
            icon: 'people-outline',
            mainText: name ? `No ${name}` : NOTHING_FOUND,
            subText: `There are no ${name ?? 'members'} in this community yet`,
          }
    }
  />
);

export default function CommMembers() {
  const isOwner = useAppSelector(({ community }) => isOwnerRole(community.follower_roles?.name));
  const [isLatestFirst, setIsLatestFirst] = useState(true);
  const [typed, setTyped] = useState('');
  const searchText = searchTextOf(typed);
  const members = useMembers(isLatestFirst ? -1 : 1);
  const search = useMemberSearch(searchText);
  const menu = useMemberMenu();

  const everyone = (
    <View style={styles.page}>
      <View style={styles.bar}>
        <SearchField placeholder="Search members" value={typed} onChangeText={setTyped} style={styles.page} />
        {!typed && (
          <Chip
            icon="swap-vertical"
            label={isLatestFirst ? 'Latest' : 'Oldest'}
            hint="Reverses the order"
            onPress={() => setIsLatestFirst(!isLatestFirst)}
          />
        )}
      </View>
      <Text style={styles.hint}>Please enter a minimum of eight digits to perform the phone number search.</Text>
      {/* The key makes another sort or search start at the top. */}
      <MemberList
        key={`${isLatestFirst} ${searchText}`}
        query={searchText ? search : members}
        isSearch={!!searchText}
        onMenu={menu.open}
      />
    </View>
  );

  const { firstPage, error, isFetching, refetch } = members;
  const staffTabs = STAFF_TABS.map(({ key, title, name }) => {
    const data = firstPage && (firstPage[key]?.list ?? []).filter(hasName);
    const query = { data, error: firstPage ? null : error, isFetching, refetch };
    return { key, title, content: <MemberList query={query} staff={name} onMenu={menu.open} /> };
  });

  return (
    <View style={styles.page}>
      <CommunityScreenHeader title="Members" />
      {isOwner ? (
        <SwipeTabs<string> tabs={[{ key: 'all', title: 'All', content: everyone }, ...staffTabs]} />
      ) : (
        everyone
      )}
      {menu.overlays}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.pureWhite },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingTop: 16 },
  hint: { ...textStyles.caption, paddingHorizontal: 16, paddingVertical: 8 },
});
