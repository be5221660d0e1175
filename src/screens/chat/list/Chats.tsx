import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { Loader } from '@/components/query/Loader';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { Centred } from '@/features/chats/ChatList';
import { ChatsDrawing } from '@/features/chats/ChatsDrawing';
import { Header } from '@/features/home/Header';
import { goBack, openByName } from '@/navigation/rootNavigation';
import { useIsPartOfChat } from '@/state/chat/useIsPartOfChat';
import { openSalesPage } from '@/state/links/salesPage';
import { store, useAppSelector } from '@/state/store';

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

const hasPaid = () => !!store.getState().communityMetadata.user_has_any_paid_subscription;

async function open(address: string) {
  if (await openSalesPage(address, [hasPaid])) openByName('Chats');
}

/** Opens the URL and navigates back. Only stays visible if there is no previous tab. */
function Redirect({ address }: { address: string }) {
  useFocusEffect(
    useCallback(() => {
      goBack();
      void open(address);
    }, [address]),
  );
  return (
    <Page>
      <Notice text="This page opens in your browser.">
        <Button label="Open it again" onPress={() => void open(address)} />
      </Notice>
    </Page>
  );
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
