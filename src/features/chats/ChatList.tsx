import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { LongList } from '@/components/lists/LongList';
import { RowBoundary } from '@/components/lists/RowBoundary';
import { Loader } from '@/components/query/Loader';
import { Announced } from '@/components/text/Announced';
import { palette } from '@/config/palette';
import type { ChatChannel } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';
import type { useChatList } from '@/state/chat/useChatList';

import { ChatsDrawing } from './ChatsDrawing';

type Props = {
  list: ReturnType<typeof useChatList>;
  renderRow: (chat: ChatChannel) => ReactElement;
  /** Rendered when no chat matches. */
  empty: ReactNode;
  /** Replaces the default refetch on pull-to-refresh. */
  onPull?: () => Promise<unknown>;
};

/** Centres the empty or error state of a list. */
export const Centred = ({ children }: { children: ReactNode }) => <View style={styles.centred}>{children}</View>;

function NoRows({ list, empty }: Pick<Props, 'list' | 'empty'>) {
  if (list.data) return <Centred>{empty}</Centred>;
  if (list.isFetching) return <Loader />;
  return (
    <Centred>
      <ChatsDrawing width={200} height={150} isCrossed />
      <Announced style={styles.failure}>Unable to load your conversations!</Announced>
      <View style={styles.retry}>
        <Button label="Retry" onPress={() => void list.refetch()} />
      </View>
    </Centred>
  );
}

/** A chat is mutated in place, so the list's own boundary wouldn't reset when a new message arrives. */
function LiveRow({ chat, children }: { chat: ChatChannel; children: ReactNode }) {
  const lastMessage = useChannel(chat, ({ state }) => state.lastMessage);
  return <RowBoundary item={lastMessage}>{children}</RowBoundary>;
}

/** A list of chats with its loading, error and empty states. */
export const ChatList = ({ list, renderRow, empty, onPull = list.refetch }: Props) => (
  <LongList
    query={{ ...list, refetch: onPull }}
    keyExtractor={({ cid }) => cid}
    renderItem={({ item }) => <LiveRow chat={item}>{renderRow(item)}</LiveRow>}
    estimatedItemSize={72}
    rowsMoveUp
    keyboardShouldPersistTaps="handled"
    keyboardDismissMode="on-drag"
    onFirstVisibleItemChanged={({ index }) => list.setFirstVisible(index)}
    ListEmptyComponent={<NoRows list={list} empty={empty} />}
  />
);

const styles = StyleSheet.create({
  centred: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
  failure: { width: '75%', fontSize: 14, lineHeight: 20, textAlign: 'center', color: palette.blackVar },
  retry: { minWidth: 140 },
});
