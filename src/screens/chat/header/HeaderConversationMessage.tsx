import { useEffect } from 'react';

import type { ChannelRecord } from '@/api/account/channels';
import { showToast } from '@/components/messages/toast';
import { isPaidType, type OfferedKind } from '@/features/chats/kinds';
import type { ChatRouteParams } from '@/navigation/params/chat';
import { goBack, navigate, openOverHome } from '@/navigation/rootNavigation';
import type { ChatChannel } from '@/platform/chat/client';
import { useChannel, useChatClient } from '@/state/chat/chatHooks';

import { useRole } from '../role';
import type { InListSearch } from '../search/useInListSearch';
import { ChatBar } from './ChatBar';
import { ChatMenu } from './ChatMenu';
import { subscribersText } from './headerRules';

type Props = {
  kind: OfferedKind;
  params?: ChatRouteParams;
  /** Undefined while loading and on the paywall. */
  channel?: ChatChannel;
  record?: ChannelRecord;
  search?: InListSearch;
};

const DELETED = 'Oh snap! The chat you were viewing has been deleted by the creator and is no longer available.';

/** Navigates home when the chat is deleted, also closing any screens on top of the conversation. */
function useLeavingWhenDeleted(channelID: string | undefined, ownsCommunity: boolean) {
  const client = useChatClient();
  useEffect(
    () =>
      client?.on('channel.deleted', ({ channel }) => {
        if (channel.id !== channelID) return;
        openOverHome();
        if (!ownsCommunity) showToast(DELETED, '', 'warning', {}, 5000);
      }).unsubscribe,
    [client, channelID, ownsCommunity],
  );
}

/** The header of a channel or group. */
export function HeaderConversationMessage({ kind, params = {}, channel, record, search }: Props) {
  const { isInterestBased, overRideBackPress } = params;
  const data = useChannel(channel, (chat) => chat.data);
  const role = useRole(channel);
  const title = data?.name || params.channelName || record?.c_n;
  // Undefined unless the chat was found.
  const channelID = data?.id ?? record?._id;
  const isPaid = data ? isPaidType(data.type) : record?.c_paid_flag;
  const type = isPaid ? kind.paidType : kind.freeType;
  useLeavingWhenDeleted(channelID, role.ownsCommunity);

  // `GroupDetails` lists the members, which a visitor of a paid chat may not read.
  const details = isInterestBased && !record ? 'GroupDetails' : kind.screens.settings;
  const openSettings = channelID
    ? () => navigate(details, { channelID, source: type, channelName: title, ...(record && { isFromPaywall: true }) })
    : undefined;

  return (
    <ChatBar
      title={title}
      subtitle={isInterestBased ? channelID && 'Click here to view details' : subscribersText(data, role)}
      image={data?.image || params.channelImage || record?.c_pic}
      verified={data?.verified || record?.verified}
      isLight={isInterestBased}
      search={channel && search}
      leadsTo={`${kind.title} details`}
      onBack={() => (overRideBackPress ? openOverHome() : goBack())}
      onPicture={openSettings}
      onTitle={openSettings}
    >
      {!isInterestBased && channelID && openSettings ? (
        <ChatMenu {...{ kind, type, channelID, channel, data, openSettings }} />
      ) : null}
    </ChatBar>
  );
}
