import { useState } from 'react';
import { Pressable, StyleSheet, Text as PlainText, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { ChatList } from '@/features/chats/ChatList';
import { networkStyles } from '@/features/chats/networkStyles';
import { NothingFound, SearchPage } from '@/features/chats/SearchPage';
import { UnreadBadge } from '@/features/chats/UnreadBadge';
import type { ChatChannel } from '@/platform/chat/client';
import { useChatList } from '@/state/chat/useChatList';
import { useAppSelector } from '@/state/store';

import { openInterestChat } from '../list/openChat';
import { directChatsQuery, ownGroupsQuery } from '../list/queries';
import { useRow } from '../list/useRow';
import { useNameSearch } from './useNameSearch';

type Tab = 'Groups' | 'Chats';

function MessageRow({ chat }: { chat: ChatChannel }) {
  const { title, picture, other, preview, time, unread } = useRow(chat);
  return (
    <Pressable
      accessibilityRole="button"
      testID={`chat:${title}`}
      onPress={() => openInterestChat(chat, other)}
      style={({ pressed }) => [networkStyles.card, pressed && networkStyles.pressed]}
    >
      <View aria-hidden>
        <Avatar uri={picture} name={title} size={46} fontSize={20} />
      </View>
      <View style={networkStyles.lines}>
        <View style={styles.line}>
          <PlainText numberOfLines={1} style={[networkStyles.name, styles.long]}>
            {title}
          </PlainText>
          <PlainText style={styles.time}>{time}</PlainText>
        </View>
        <View style={styles.line}>
          <PlainText numberOfLines={1} style={[networkStyles.grey, styles.long]}>
            {preview.sender + preview.text}
          </PlainText>
          <UnreadBadge count={unread} />
        </View>
      </View>
    </Pressable>
  );
}

export default function MessagesAndInvites() {
  const hasChats = useAppSelector(({ communityMetadata }) => communityMetadata.can_user_dm_user);
  const tabs: Tab[] = hasChats ? ['Groups', 'Chats'] : ['Groups'];
  const [tab, setTab] = useState<Tab>('Groups');
  const search = useNameSearch(tab === 'Groups');
  const list = useChatList((people) =>
    tab === 'Groups' ? ownGroupsQuery(people, search.found) : directChatsQuery(people, search.settled),
  );
  return (
    <SearchPage title="Messages" search={search}>
      <View role="tablist" style={styles.tabs}>
        {tabs.map((name) => (
          <Pressable
            key={name}
            accessibilityRole="tab"
            aria-selected={name === tab}
            onPress={() => setTab(name)}
            style={({ pressed }) => [styles.tab, name === tab && styles.selected, pressed && networkStyles.pressed]}
          >
            <Text style={[networkStyles.name, name !== tab && styles.otherLabel]}>{name}</Text>
          </Pressable>
        ))}
      </View>
      <ChatList
        list={list}
        renderRow={(chat) => <MessageRow chat={chat} />}
        empty={<NothingFound text={`No ${tab}`} />}
      />
    </SearchPage>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', gap: 8, marginHorizontal: 16, marginBottom: 12 },
  tab: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 2,
    borderColor: 'transparent',
  },
  selected: { borderColor: palette.textBlack },
  otherLabel: { color: palette.hint },
  line: { minHeight: 20, flexDirection: 'row', alignItems: 'center', gap: 8 },
  long: { flex: 1 },
  time: { fontSize: 12, color: palette.grayLight },
});
