import { ChatList } from '@/features/chats/ChatList';
import { GroupRow, type ListedGroup, openInterestGroup } from '@/features/chats/GroupRow';
import { usePaidFeature } from '@/features/chats/paidFeature';
import { NothingFound, SearchPage } from '@/features/chats/SearchPage';
import type { ScreenProps } from '@/navigation/params';
import type { ChatChannel } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';
import { useChatList } from '@/state/chat/useChatList';

import { groupSearchQuery } from '../list/queries';
import { useNameSearch } from './useNameSearch';

type RowProps = { chat: ChatChannel; offersJoin: boolean; onOpen: (group: ListedGroup) => void };

function LiveGroupRow({ chat, offersJoin, onOpen }: RowProps) {
  const { name, image, member_count } = useChannel(chat, ({ data }) => data) ?? {};
  const group = { id: chat.id, type: chat.type, name, pic: image, member_count };
  return <GroupRow group={group} offersJoin={offersJoin} onPress={() => onOpen(group)} />;
}

export default function GroupSearch({ route: { params } }: ScreenProps<'GroupSearch'>) {
  const { joined = false, userId } = params ?? {};
  const { guard, dialog } = usePaidFeature('groups');
  const search = useNameSearch();
  const list = useChatList((people) => groupSearchQuery(people, search.found, joined, userId));
  const open = (group: ListedGroup) => guard(() => openInterestGroup(group));
  return (
    <SearchPage title="Groups" search={search}>
      <ChatList
        list={list}
        renderRow={(chat) => <LiveGroupRow chat={chat} offersJoin={!joined} onOpen={open} />}
        empty={<NothingFound text="No Groups" />}
      />
      {dialog}
    </SearchPage>
  );
}
