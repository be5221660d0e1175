import { useIsFocused } from '@react-navigation/native';
import { lazy, Suspense, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorView } from '@/components/query/QueryView';
import { useBackKey } from '@/components/useBackKey';
import { type Kind, kinds } from '@/features/chats/kinds';
import { fullName } from '@/lib/format/words';
import type { DirectChatParams } from '@/navigation/params/chat';
import { openOverHome } from '@/navigation/rootNavigation';
import { isIoS } from '@/platform/os';
import { useAppSelector } from '@/state/store';

import { greet } from '../composer/send';
import { HeaderConversationMessage } from '../header/HeaderConversationMessage';
import { HeaderConversationMessageDirectChat } from '../header/HeaderConversationMessageDirectChat';
import { LoaderChatBackground } from '../look/ChatBackdrop';
import { nameOrSomeone, useOtherMember } from '../otherMember';
import { useInListSearch } from '../search/useInListSearch';
import { ConversationView } from './ConversationView';
import type { Opened } from './open';
import { useOpening } from './useOpening';

const Paywall = lazy(() => import('../paywall/Paywall'));
const FreeTrial = lazy(() => import('../paywall/FreeTrial'));

/** Title and picture of a direct chat's partner. Support is shown under the community's name. */
function usePartner({ userID, channelName, channelImage }: DirectChatParams, opened: Opened | undefined) {
  const { name, community_pic, created_by } = useAppSelector(({ community }) => community);
  const supportId = useAppSelector(({ communityMetadata }) => communityMetadata.support_user_id);
  const member = useOtherMember(opened?.face === 'conversation' ? opened.channel : undefined);
  const isSupport = !!userID && [created_by, supportId].includes(userID);
  if (isSupport) return { title: `${name} Support`, image: community_pic ?? undefined };
  if (!opened || opened.face === 'missing') return { title: channelName ?? '', image: channelImage };
  return { title: fullName(opened.profile) || nameOrSomeone(member), image: opened.profile?.profile_pic_url };
}

type Props = { kind: Kind; params: DirectChatParams };

function Visit({ kind, params }: Props) {
  const { isInterestBased = false, overRideBackPress, redirectFromNotification, wave } = params;
  const { opened, hasFailed, reload, receipt } = useOpening(kind, params);
  const channel = opened?.face === 'conversation' ? opened.channel : undefined;
  const record = opened?.face === 'paywall' ? opened.record : undefined;
  const search = useInListSearch(channel);
  const partner = usePartner(params, opened);
  const isDirect = kind.name === 'direct';

  useBackKey(useIsFocused() && !isDirect && !!overRideBackPress, () => openOverHome());

  const hasGreeted = useRef(false);
  useEffect(() => {
    if (!isDirect || !wave || !channel || hasGreeted.current) return;
    hasGreeted.current = true;
    greet(channel);
  }, [isDirect, wave, channel]);

  const loader = <LoaderChatBackground isInterestBased={isInterestBased} />;

  function body() {
    if (hasFailed) return <ErrorView message={kind.loadFailed} onRetry={reload} />;
    switch (opened?.face) {
      case 'conversation':
        return (
          <ConversationView
            channel={opened.channel}
            kind={kind}
            params={params}
            partner={isDirect ? partner : undefined}
            search={search}
          />
        );
      case 'paywall':
        return (
          <Paywall kind={opened.kind} record={opened.record} creatorProfile={opened.creatorProfile} receipt={receipt} />
        );
      case 'trial':
        return <FreeTrial otherUserID={opened.otherUserID} receipt={receipt} />;
      default:
        return loader;
    }
  }

  const hasHeader = channel || hasFailed || isIoS || !redirectFromNotification;
  return (
    <View style={styles.fill}>
      {isDirect ? (
        <HeaderConversationMessageDirectChat
          {...partner}
          channel={channel}
          userID={opened?.otherUserID ?? params.userID}
          isInterestBased={isInterestBased}
          search={search}
        />
      ) : (
        hasHeader && (
          <HeaderConversationMessage kind={kind} params={params} channel={channel} record={record} search={search} />
        )
      )}
      <Suspense fallback={loader}>{body()}</Suspense>
    </View>
  );
}

const screenOf = (kind: Kind) =>
  function ConversationScreen({ route }: { route: { params: DirectChatParams | undefined } }) {
    const { params = {} } = route;
    // The key resets all state when the params change to another chat.
    const chat = [params.refID, params.channelID, params.userID, params.messageId].join('/');
    return <Visit key={chat} kind={kind} params={params} />;
  };

export const ChannelChat = screenOf(kinds.channel);
export const GroupChat = screenOf(kinds.group);
export const DirectChat = screenOf(kinds.direct);

const styles = StyleSheet.create({ fill: { flex: 1 } });
