import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { useSheet } from '@/components/overlays/useSheet';
import { networkStyles } from '@/features/chats/networkStyles';
import { Header } from '@/features/home/Header';
import { navigate } from '@/navigation/rootNavigation';
import { keepChatConnected } from '@/state/chat/chatConnection';
import { useIsPartOfChat } from '@/state/chat/useIsPartOfChat';
import { useAppSelector } from '@/state/store';

import { type Tab, TabSwitch, TitleRow } from './bars';
import { FilterSheet } from './FilterSheet';
import { GroupsTab } from './GroupsTab';
import { PeopleTab } from './PeopleTab';
import { useGroups } from './useGroups';
import { usePeople } from './usePeople';

export default function NetworkMain() {
  const userID = useAppSelector(({ communityMetadata }) => communityMetadata.userId);
  const isPartOfChat = useIsPartOfChat();
  useEffect(() => {
    if (isPartOfChat) keepChatConnected();
  }, [isPartOfChat]);

  const [tab, setTab] = useState<Tab>('Groups');
  const [wasOnPeople, setWasOnPeople] = useState(false);
  if (tab === 'People' && !wasOnPeople) setWasOnPeople(true);
  // Both tabs' data lives here, so that switching tabs neither reloads it nor drops a filter.
  const groups = useGroups();
  const people = usePeople(wasOnPeople, isPartOfChat);
  const { interests, filter, applyFilter } = tab === 'Groups' ? groups : people;
  const sheet = useSheet();

  const top = (
    <>
      <TitleRow hasChats={!!isPartOfChat} />
      <TabSwitch active={tab} onSelect={setTab} />
    </>
  );
  return (
    <View style={networkStyles.page}>
      <Header
        headerDesc
        isFeed={false}
        isNetwork
        isNetworkTab
        onHeaderPress={() => navigate('PeopleProfile', { userID })}
      />
      {tab === 'Groups' ? (
        <GroupsTab groups={groups} top={top} onFilter={sheet.open} />
      ) : (
        <PeopleTab people={people} top={top} onFilter={sheet.open} />
      )}
      <FilterSheet
        visible={sheet.visible}
        onClose={sheet.close}
        interests={interests}
        hasLocations={tab === 'People'}
        applied={filter}
        onApply={applyFilter}
      />
    </View>
  );
}
