import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { errorMessage } from '@/api';
import type { MemberProfile } from '@/api/community/profile';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { PullToRefresh } from '@/components/lists/PullToRefresh';
import { RowBoundary } from '@/components/lists/RowBoundary';
import { usePullToRefresh } from '@/components/lists/usePullToRefresh';
import { useWhileFocused } from '@/components/lists/useWhileFocused';
import { VirtualList } from '@/components/lists/VirtualList';
import { Loader } from '@/components/query/Loader';
import { ErrorView, QueryView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { GroupRow, openInterestGroup } from '@/features/chats/GroupRow';
import { networkStyles } from '@/features/chats/networkStyles';
import { profileQuery } from '@/features/people/profileQuery';
import type { ScreenProps } from '@/navigation/params';
import { navigate, replace } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

import { useDirectChat } from '../people/useDirectChat';
import { SectionBar, ViewAll } from '../SectionBar';
import { Badges } from './Badges';
import { Details, ProfileCard, ProfileSkeleton } from './sections';
import { useCommonGroups } from './useCommonGroups';

const BADGE_NOTE =
  'Note: To view your latest badges, please open the course wherein you have earned the badge, and refresh the screen once.';

type Props = { userID: string; profile: MemberProfile; refetch: () => Promise<unknown> };

function Body({ userID, profile, refetch }: Props) {
  const isOwn = !!profile.can_edit;
  const { message, wave, dialog } = useDirectChat(replace);
  const groups = useCommonGroups(userID, !isOwn);
  const rows = useWhileFocused(groups.data);
  const pull = usePullToRefresh(async () => {
    if (!isOwn) void groups.refetch();
    await refetch();
  });
  const { badges = [] } = profile;

  const retryGroups = () => void (groups.isFetchNextPageError ? groups.fetchNextPage() : groups.refetch());

  const header = (
    <View>
      <ProfileCard profile={profile} onMessage={() => message(userID)} onWave={() => wave(userID)} />
      <Details profile={profile} />
      {!isOwn && (
        <SectionBar title="Common Groups:">
          <ViewAll label="View All" onPress={() => navigate('GroupSearch', { joined: true, userId: userID })} />
        </SectionBar>
      )}
    </View>
  );
  const footer = (
    <View style={styles.footer}>
      {groups.isFetching ? (
        <Loader size="small" height={48} />
      ) : (
        groups.error && <ErrorView isPart message={errorMessage(groups.error)} onRetry={retryGroups} />
      )}
      {isOwn && <Text style={styles.note}>{BADGE_NOTE}</Text>}
      {badges.length > 0 && <Badges badges={badges} />}
    </View>
  );

  // Not a `LongList`: the sections around the groups must also show while there are no rows.
  return (
    <>
      <VirtualList
        data={rows ?? []}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <RowBoundary item={item}>
            <GroupRow group={item} onPress={() => openInterestGroup(item)} />
          </RowBoundary>
        )}
        estimatedItemSize={78}
        recycleItems={false}
        onViewableItemsChanged={({ viewableItems }) => groups.setLastInView(viewableItems.at(-1)?.key)}
        refreshControl={<PullToRefresh {...pull} />}
        ListHeaderComponent={header}
        ListFooterComponent={footer}
        style={styles.fill}
      />
      {dialog}
    </>
  );
}

/** A member as networking shows them. Without `userID` it is the viewer's own profile. */
export default function PeopleProfile({ route: { params } }: ScreenProps<'PeopleProfile'>) {
  const community_id = useAppSelector(({ community }) => community.community_id ?? '');
  const ownId = useAppSelector(({ communityMetadata }) => communityMetadata.userId ?? '');
  const userID = params?.userID || ownId;
  const query = useQuery(profileQuery(userID, { community_id, user_id: userID }));
  return (
    <View style={networkStyles.page}>
      <ScreenHeader
        title="Profile"
        showCustomIcon={query.data?.can_edit}
        customIconName="pencil"
        customIconLabel="Edit profile"
        onSubmit={() => navigate('UserProfileSettings')}
      />
      <QueryView query={query} loading={<ProfileSkeleton />}>
        {(profile) => <Body key={userID} userID={userID} profile={profile} refetch={query.refetch} />}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  footer: { paddingBottom: 24 },
  note: { ...textStyles.caption, marginHorizontal: 16, marginTop: 16 },
});
