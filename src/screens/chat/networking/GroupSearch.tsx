import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, Text as PlainText, StyleSheet, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { ChatList } from '@/features/chats/ChatList';
import { CustomBlackModal } from '@/components/dialogs/CustomBlackModal';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import type { ChatChannel } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';
import { useChatList } from '@/state/chat/useChatList';
import { openMasterSubscriptionURL } from '@/state/links/offeringLinks';
import type { ScreenProps } from '@/navigation/params';
import { useAppSelector } from '@/state/store';

import { openInterestChat } from '../list/openChat';
import { groupSearchQuery } from '../list/queries';
import { sizeText } from '../list/rowTexts';
import { networkStyles } from './networkStyles';
import { NothingFound, SearchPage } from './SearchPage';
import { useNameSearch } from './useNameSearch';

type RowProps = { chat: ChatChannel; offersJoin: boolean; onLocked: () => void };

function GroupRow({ chat, offersJoin, onLocked }: RowProps) {
  const { name, image, member_count } = useChannel(chat, ({ data }) => data) ?? {};
  const isLocked = useAppSelector(
    ({ communityMetadata }) => !communityMetadata.isOwner && !communityMetadata.user_purchased_master_package,
  );
  return (
    <Pressable
      accessibilityRole="button"
      testID={`chat:${name}`}
      onPress={() => (isLocked ? onLocked() : openInterestChat(chat))}
      style={({ pressed }) => [networkStyles.card, pressed && networkStyles.pressed]}
    >
      <View aria-hidden>
        <Avatar uri={image} name={name} size={46} fontSize={20} />
      </View>
      <View style={networkStyles.lines}>
        <PlainText numberOfLines={1} style={networkStyles.name}>
          {name}
        </PlainText>
        <Text style={networkStyles.grey}>
          {sizeText(member_count, chat.type === 'BroadcastChannel' ? 'Subscriber' : 'Member')}
        </Text>
      </View>
      {offersJoin && (
        <View style={styles.join}>
          {isLocked && (
            <Ionicons role="img" aria-label="Locked" name="lock-closed" size={14} color={palette.pureWhite} />
          )}
          <Text style={styles.joinLabel}>Join</Text>
        </View>
      )}
    </Pressable>
  );
}

export default function GroupSearch({ route: { params } }: ScreenProps<'GroupSearch'>) {
  const { joined = false, userId } = params ?? {};
  const communityName = useAppSelector(({ community }) => community.name ?? '');
  const [showsGate, setShowsGate] = useState(false);
  const search = useNameSearch();
  const list = useChatList((people) => groupSearchQuery(people, search.found, joined, userId));
  return (
    <SearchPage title="Groups" search={search}>
      <ChatList
        list={list}
        renderRow={(chat) => <GroupRow chat={chat} offersJoin={!joined} onLocked={() => setShowsGate(true)} />}
        empty={<NothingFound text="No Groups" />}
      />
      <CustomBlackModal
        visible={showsGate}
        titleText="Paid Feature"
        subText="To start networking you need to be a member of "
        clubText={communityName}
        cancelText="Cancel"
        dismissFunc={() => setShowsGate(false)}
        buttonText="Become a Member"
        buttonFunc={() => void openMasterSubscriptionURL()}
      />
    </SearchPage>
  );
}

const styles = StyleSheet.create({
  join: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: themeColors.primary_color,
  },
  joinLabel: { ...fontStyles.CircularStdMedium, fontSize: 14, color: palette.pureWhite },
});
