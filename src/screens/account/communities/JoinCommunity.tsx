import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { Loader } from '@/components/query/Loader';
import { NoContent } from '@/components/query/NoContent';
import { QueryView } from '@/components/query/QueryView';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { useIsInFront } from '@/components/useIsInFront';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { useSignOut } from '@/features/home/useSignOut';
import { type Community, openCommunity, readCommunities, storeLink } from '@/state/community/communities';
import { useLinksOnWeb } from '@/state/links/openWhenReady';
import { showSnackbar } from '@/state/snackbar';

import { CommunitySection } from './CommunitySection';

function NoCommunities() {
  useLinksOnWeb();
  return (
    <ScrollView contentContainerStyle={styles.empty}>
      <View style={styles.picture}>
        <Ionicons name="people-outline" size={96} color={themeColors.primary_color} />
      </View>
      <NoContent
        mainText="No communities joined yet!"
        subText="If you have reached on this app via an influencer's link then please use the web url shared by him/her to join the community on web. Once you join the community on web, you can access it on this app."
      />
    </ScrollView>
  );
}

/** The community picker of a multi-community build. */
export default function JoinCommunity() {
  const query = useQuery({
    queryKey: ['communities'],
    queryFn: ({ client, queryKey }) => readCommunities(client.getQueryData(queryKey)),
    // The member may return from joining one.
    refetchOnWindowFocus: useIsInFront(),
  });
  const [isOpening, run] = useRequest(showSnackbar);
  const signOut = useSignOut();
  const [pressedId, setPressedId] = useState<string>();
  const [refused, setRefused] = useState<string[]>([]);
  const open = (community: Community) =>
    void run(async () => {
      setPressedId(community.id);
      await openCommunity(community);
      // Otherwise this list is gone by now.
      setRefused((ids) => [...ids, community.id]);
    });
  const { data = [] } = query;
  // A single community was tried before it is listed.
  const canEnter =
    data.length > 1 && data.some(({ communityDetails: one }) => !storeLink(one) && !refused.includes(one.id));

  if (query.isLoading) return <Loader />;
  const entering = isOpening ? pressedId : undefined;
  return (
    <View style={styles.fill}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          Communities
        </Text>
        {!canEnter && (
          <IconButton
            icon="log-out-outline"
            label="Sign out"
            color={palette.pureWhite}
            onPress={() => void signOut()}
          />
        )}
      </View>
      <QueryView query={query}>
        {(entries) => {
          if (!entries.length) return <NoCommunities />;
          const pick = (isOwn: boolean) =>
            entries
              .filter(({ role_name }) => (role_name === 'ADMIN') === isOwn)
              .map(({ communityDetails }) => communityDetails);
          return (
            <ScrollView contentContainerStyle={styles.list}>
              <CommunitySection title="My Community" communities={pick(true)} entering={entering} onPress={open} />
              <CommunitySection
                title="Communities you've joined"
                communities={pick(false)}
                entering={entering}
                onPress={open}
              />
            </ScrollView>
          );
        }}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 70,
    paddingLeft: 16,
    paddingRight: 8,
    backgroundColor: themeColors.primary_color,
  },
  title: { ...fontStyles.CircularStdBold, fontSize: 20, color: palette.pureWhite },
  list: { paddingBottom: 24 },
  empty: { flexGrow: 1, justifyContent: 'center', gap: 24, paddingVertical: 24 },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    width: 200,
    height: 200,
    borderRadius: 100,
    backgroundColor: palette.itemSep,
  },
});
