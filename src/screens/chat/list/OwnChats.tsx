import { lazy, Suspense, useState } from 'react';

import { NoContent } from '@/components/query/NoContent';
import { ChatList } from '@/features/chats/ChatList';
import { ChatsDrawing } from '@/features/chats/ChatsDrawing';
import { sleep } from '@/lib/sleep';
import type { ChatChannel } from '@/platform/chat/client';
import { useChatUser } from '@/state/chat/chatHooks';
import { useChatList } from '@/state/chat/useChatList';
import { useAppSelector } from '@/state/store';

import { Chips, PinnedHeader } from './bars';
import { useBeingHidden, usePinned } from './changes';
import { ChatRow } from './ChatRow';
import { tabQuery } from './queries';
import { chipsOf } from './tabRules';

const ChatMenu = lazy(() => import('./ChatMenu'));

/** The list is live, so pull-to-refresh fetches nothing and only shows the spinner briefly. */
const showPull = () => sleep(1000);

const empty = (
  <>
    <ChatsDrawing />
    <NoContent mainText="Nothing  yet" subText="" />
  </>
);

/** The owner's pinned-only filter. Turns off when the last chat is unpinned. */
function usePinnedView() {
  const stored = useChatUser('pinned') ?? [];
  const pinned = usePinned();
  const [atStart, setAtStart] = useState<string[]>();
  if (atStart && !stored.length && !pinned.length) setAtStart(undefined);
  return {
    pinned,
    // Unpinned chats stay in the query, so the list doesn't reload and move the other rows.
    cids: atStart && pinned.length ? [...new Set([...atStart, ...stored])] : undefined,
    toggle: () => setAtStart(atStart ? undefined : pinned),
  };
}

/** The member's chat list with its filter bars. */
export function OwnChats() {
  const metadata = useAppSelector(({ communityMetadata }) => communityMetadata);
  const chips = chipsOf(metadata);
  const [chosenChip, setChip] = useState('groups');
  const chip = chips.length ? chosenChip : 'groups';
  const { pinned, cids, toggle } = usePinnedView();
  const beingHidden = useBeingHidden();
  const [menu, setMenu] = useState<{ chat: ChatChannel; key: number }>();
  const openMenu = (chat: ChatChannel) => setMenu((last) => ({ chat, key: (last?.key ?? 0) + 1 }));

  const list = useChatList((people) => tabQuery(people, chip, cids));
  const isUnpinned = ({ cid }: ChatChannel) => cids?.includes(cid) && !pinned.includes(cid);
  const data = list.data?.filter((chat) => !beingHidden.includes(chat) && !isUnpinned(chat));

  return (
    <>
      {chips.length > 0 && (
        <Chips chips={chips} selected={chip} onSelect={(key) => (key === chip ? void list.refetch() : setChip(key))} />
      )}
      {metadata.isOwner && pinned.length > 0 && <PinnedHeader isOn={!!cids} onToggle={toggle} />}
      <ChatList
        list={{ ...list, data }}
        renderRow={(chat) => <ChatRow chat={chat} onMenu={openMenu} />}
        empty={empty}
        onPull={list.data ? showPull : undefined}
      />
      <Suspense>{menu && <ChatMenu key={menu.key} chat={menu.chat} />}</Suspense>
    </>
  );
}
