import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import { Button } from '@/components/buttons/Button';
import { Centred } from '@/features/chats/ChatList';
import { ChatsDrawing } from '@/features/chats/ChatsDrawing';
import { Header } from '@/features/home/Header';
import { Loader } from '@/components/query/Loader';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { goBack } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

import { OwnChats } from './OwnChats';
import { redirectOf } from './tabRules';

const Page = ({ children }: { children: ReactNode }) => (
  <View style={styles.page}>
    <Header headerDesc={{ name: 'Chat' }} />
    {children}
  </View>
);

const Notice = ({ text, children }: { text: string; children?: ReactNode }) => (
  <Centred>
    <ChatsDrawing />
    <Text style={styles.notice}>{text}</Text>
    {children}
  </Centred>
);

/** Opens the URL and navigates back. Only stays visible if there is no previous tab. */
function Redirect({ address }: { address: string }) {
  useFocusEffect(
    useCallback(() => {
      goBack();
      void openLinkOrWarn(address);
    }, [address]),
  );
  return (
    <Page>
      <Notice text="This page opens in your browser.">
        <Button label="Open it again" onPress={() => void openLinkOrWarn(address)} />
      </Notice>
    </Page>
  );
}

/** Members without any chat are not connected to the chat service. Defaults to true, also on an error. */
function useIsPartOfChat() {
  const communityId = useAppSelector(({ community }) => community.community_id ?? '');
  const spaceId = useAppSelector(({ spaces }) => spaces.activeSpace?.space_id);
  const isFocused = useIsFocused();
  return useQuery({
    queryKey: ['isPartOfChat', communityId, spaceId],
    queryFn: () =>
      communityApi.fetchIsPartOfChat({ communityId, spaceId }).then(
        (reply) => reply.data?.isPartOfChat !== false,
        () => true,
      ),
    enabled: isFocused,
    // Refetch a false result: the member may have joined a chat since.
    staleTime: ({ state }) => (state.data ? Infinity : 0),
  }).data;
}

function MemberChats() {
  const isPartOfChat = useIsPartOfChat();
  if (isPartOfChat === undefined) return <Loader />;
  return <Page>{isPartOfChat ? <OwnChats /> : <Notice text="You have not joined any channels yet." />}</Page>;
}

export default function Chats() {
  const redirect = useAppSelector(({ communityMetadata }) => redirectOf(communityMetadata));
  return redirect ? <Redirect address={redirect} /> : <MemberChats />;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  notice: { ...fontStyles.CircularStdMedium, fontSize: 16, textAlign: 'center', color: palette.textBlack },
});
