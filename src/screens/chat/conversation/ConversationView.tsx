import { lazy, Suspense, useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import type { Kind } from '@/features/chats/kinds';
import type { ChatRouteParams } from '@/navigation/params/chat';
import type { ChatChannel, Message } from '@/platform/chat/client';
import { useChannel, useChatClient } from '@/state/chat/chatHooks';

import { ComposerSlot } from '../composer/ComposerSlot';
import { draftOf } from '../composer/draft';
import { sendAgain } from '../composer/send';
import { ChatBackdrop } from '../look/ChatBackdrop';
import { PinnedBanner } from '../pinned/PinnedBanner';
import { useRole } from '../role';
import type { InListSearch } from '../search/useInListSearch';
import { useSilenceWhenDeleted } from '../voice/soundParts';
import { type Conversation, ConversationContext } from './context';
import { setJumpTarget } from './jumpTarget';
import { MessageList } from './MessageList';
import { sendingId } from './rows';
import { SearchResults } from './SearchResults';

const ImageViewer = lazy(() => import('@/components/pictures/ImageViewer'));
const MessageMenu = lazy(() => import('../messages/MessageMenu'));

type Props = {
  channel: ChatChannel;
  kind: Kind;
  params: ChatRouteParams;
  /** Direct chats only. Whoever opened the chat could give it any name and picture of its own. */
  partner?: { title: string; image?: string };
  /** While the search is open, its results replace the messages. */
  search: InListSearch;
};

/** Everything below the header, for a chat that the viewer has access to. */
export function ConversationView({ channel, kind, params, partner, search }: Props) {
  const { isInterestBased = false, channelName, channelImage, messageId } = params;
  const userId = useChatClient()?.user?.id ?? '';
  const role = useRole(channel);
  const ownName = useChannel(channel, ({ data }) => data?.name);
  const ownImage = useChannel(channel, ({ data }) => data?.image);
  const [menuFor, setMenuFor] = useState<Message>();
  const [viewed, setViewed] = useState<{ pictures: string[]; start: number }>();
  const hasMenu = role.isMember || kind.name === 'direct';
  const { reply, edit } = draftOf(channel);
  const { close: closeSearch } = search;
  useSilenceWhenDeleted();

  // The results would hide what the member sends.
  const sending = useChannel(channel, ({ state }) => sendingId(state.messages));
  useEffect(() => {
    if (sending) closeSearch();
  }, [sending, closeSearch]);

  const conversation: Conversation = {
    channel,
    kind,
    role,
    userId,
    isInterestBased,
    name: partner ? partner.title : ownName || channelName,
    image: partner ? partner.image : ownImage || channelImage,
    reply,
    edit,
    goToMessage: (id) => {
      closeSearch();
      setJumpTarget(channel.id, id);
    },
    showPictures: (pictures, start) => setViewed({ pictures, start }),
    tryAgain: (message) => sendAgain(channel, message),
    openMenu: (message) => {
      Keyboard.dismiss();
      if (hasMenu && message.status === 'received') setMenuFor(message);
    },
  };

  return (
    <ConversationContext value={conversation}>
      <PinnedBanner channel={channel} />
      <View testID="messages" style={styles.fill}>
        <ChatBackdrop isInterestBased={isInterestBased} />
        {search.isOpen ? <SearchResults messages={search.results} /> : <MessageList openAt={messageId} />}
      </View>
      <ComposerSlot />
      <Suspense>
        {menuFor && <MessageMenu message={menuFor} onClose={() => setMenuFor(undefined)} />}
        {viewed && <ImageViewer {...viewed} onClose={() => setViewed(undefined)} />}
      </Suspense>
    </ConversationContext>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
