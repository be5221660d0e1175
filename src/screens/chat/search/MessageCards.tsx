import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { RowBoundary } from '@/components/lists/RowBoundary';
import { Loader } from '@/components/query/Loader';
import { ErrorView } from '@/components/query/QueryView';
import { ClockText } from '@/components/text/ClockText';
import { palette } from '@/config/palette';
import { kindOf } from '@/features/chats/kinds';
import type { OfChat } from '@/navigation/params/chat';
import { goBack } from '@/navigation/rootNavigation';
import type { Message } from '@/platform/chat/client';

import { setJumpTarget } from '../conversation/jumpTarget';
import { ChatBackdrop } from '../look/ChatBackdrop';
import { sentText } from './sentText';

type Props = {
  title: string;
  chat: OfChat | undefined;
  query: { data?: Message[]; isFetching: boolean; isError: boolean; refetch: () => unknown };
  /** Maximum lines of a message's text. Unlimited by default. */
  lines?: number;
  oldWithTime?: boolean;
  /** Rendered above the list. */
  children?: ReactNode;
};

/** A screen listing messages of a chat. Pressing one navigates back to the conversation and jumps to it. */
export function MessageCards({ title, chat, query, lines, oldWithTime, children }: Props) {
  function jump({ id }: Message) {
    if (chat) setJumpTarget(chat.channelID, id);
    goBack();
  }

  return (
    <View style={styles.fill}>
      <ScreenHeader title={title} />
      <View style={styles.fill}>
        <ChatBackdrop />
        {children}
        {query.isFetching ? (
          <Loader color={palette.chatLoader} />
        ) : query.isError ? (
          <View style={[styles.card, styles.failure]}>
            <ErrorView
              isPart
              message={kindOf(chat?.channelType ?? 'messaging').loadFailed}
              onRetry={() => void query.refetch()}
            />
          </View>
        ) : (
          <FlatList
            data={query.data}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.list}
            renderItem={({ item }) => (
              <RowBoundary item={item}>
                <Pressable accessibilityRole="button" onPress={() => jump(item)} style={[styles.card, styles.row]}>
                  <View style={styles.texts}>
                    <Text numberOfLines={lines} style={styles.text}>
                      {item.text}
                    </Text>
                    <ClockText text={(now) => sentText(item.created_at, now, oldWithTime)} style={styles.time} />
                  </View>
                  <Ionicons name="chevron-forward" size={20} color={palette.gray} />
                </Pressable>
              </RowBoundary>
            )}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { gap: 8, padding: 16 },
  card: { borderRadius: 12, backgroundColor: palette.pureWhite, boxShadow: '0 1px 2px rgba(0, 0, 0, 0.12)' },
  failure: { margin: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, padding: 12 },
  texts: { flex: 1, gap: 4 },
  text: { fontSize: 16, lineHeight: 22, color: palette.black },
  time: { fontSize: 12, lineHeight: 16, color: palette.grayLight },
});
