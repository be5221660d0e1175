import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import type { LandingCommunity } from '@/api/community/communities';
import { Touchable } from '@/components/buttons/Touchable';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { RowBoundary } from '@/components/lists/RowBoundary';
import { VirtualList } from '@/components/lists/VirtualList';
import { QueryView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { Header } from '@/features/home/Header';
import { useIsPushed } from '@/navigation/useIsPushed';
import { queryKeys } from '@/state/queryKeys';

import { CommunityCard } from './CommunityCard';
import Landing from './Landing';
import { LoaderCommunity } from './LoaderCommunity';

type Lists = Record<'created' | 'joined', LandingCommunity[]>;
type Section = keyof Lists;
type Row = { key: string } & ({ entry: LandingCommunity } | { section: Section; title: string; isOpen: boolean });

async function fetchLandingData(): Promise<Lists> {
  const { created = [], joined = [] } = (await communityApi.fetchLandingPageData()).data;
  return { created, joined };
}

function SectionTitle({ title, isOpen, onPress }: { title: string; isOpen: boolean; onPress: () => void }) {
  const wording = useWording();
  return (
    <Touchable label={wording(title)} aria-expanded={isOpen} onPress={onPress} style={styles.section}>
      <Text style={styles.title}>{title}</Text>
      <Ionicons name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={palette.textBlack} />
    </Touchable>
  );
}

function AllCommunities({ lists }: { lists: Lists }) {
  const [collapsed, setCollapsed] = useState({ created: false, joined: false });
  const titles = { created: 'My Communities', joined: `Communities You’ve Joined (${lists.joined.length})` };
  const rows = (['created', 'joined'] as const)
    .filter((section) => lists[section].length)
    .flatMap((section): Row[] => [
      { key: section, section, title: titles[section], isOpen: !collapsed[section] },
      ...(collapsed[section] ? [] : lists[section]).map((entry) => ({ key: `${section}:${entry._id}`, entry })),
    ]);
  const toggle = (section: Section) => setCollapsed((before) => ({ ...before, [section]: !before[section] }));
  return (
    <VirtualList
      data={rows}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) => (
        <RowBoundary item={item}>
          {'entry' in item ? (
            <CommunityCard entry={item.entry} />
          ) : (
            <SectionTitle title={item.title} isOpen={item.isOpen} onPress={() => toggle(item.section)} />
          )}
        </RowBoundary>
      )}
      estimatedItemSize={160}
      recycleItems={false}
      showsVerticalScrollIndicator={false}
      style={styles.fill}
    />
  );
}

const skeleton = (
  <View role="progressbar" aria-label="Loading">
    <LoaderCommunity />
    <LoaderCommunity />
  </View>
);

export default function Communities() {
  const isPushed = useIsPushed();
  const query = useQuery({ queryKey: queryKeys.landingPage, queryFn: fetchLandingData, gcTime: 0 });
  if (query.data && !query.data.created.length && !query.data.joined.length) return <Landing />;
  return (
    <View style={styles.page}>
      {isPushed ? <ScreenHeader title="Communities" /> : <Header />}
      <QueryView query={query} loading={skeleton}>
        {(lists) => <AllCommunities lists={lists} />}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: palette.pureWhite },
  fill: { flex: 1 },
  section: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  title: { ...textStyles.heading, flex: 1 },
});
