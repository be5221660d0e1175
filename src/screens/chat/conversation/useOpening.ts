import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect, useId } from 'react';

import { isPaidType, type Kind } from '@/features/chats/kinds';
import { useReceipt } from '@/features/selling/checkout';
import type { DirectChatParams } from '@/navigation/params/chat';
import { goBack } from '@/navigation/rootNavigation';
import type { ChatChannel } from '@/platform/chat/client';
import { activeChannel } from '@/state/chat/chatConnection';
import { useChannel, useChatClient } from '@/state/chat/chatHooks';
import { redirectToPackagePage } from '@/state/links/offeringLinks';
import { removeNotification } from '@/state/notifications/receive';
import { showSnackbar } from '@/state/snackbar';
import { stalePaywalls } from '@/state/staleData';

import { heldChat, isLockedOut, loadChat, ProfileUnread } from './open';

/** The focused chat stays the active channel while its sub-screens are on top of it. */
function useActiveChannel(channel: ChatChannel | undefined, isFocused: boolean) {
  useEffect(
    () => () => {
      if (activeChannel.get() === channel) activeChannel.set(undefined);
    },
    [channel],
  );
  useEffect(() => {
    if (!isFocused) return;
    activeChannel.set(channel);
    if (channel) removeNotification(channel.id).catch(() => {});
  }, [channel, isFocused]);
}

/** Loads the route's chat and refetches on focus, keeping the current content meanwhile. */
export function useOpening(kind: Kind, params: DirectChatParams) {
  const client = useChatClient();
  const isFocused = useIsFocused();
  const visit = useId();
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: ['chatVisit', visit],
    queryFn: () => loadChat(kind, params),
    structuralSharing: false,
    gcTime: 0,
  });
  useFocusEffect(useCallback(() => void refetch(), [refetch]));

  const known = data ?? heldChat(client, kind, params);
  const found = known?.face === 'conversation' ? known.channel : undefined;
  // A subscription can end while the chat is open.
  const hasLostAccess = useChannel(found, (chat) => isLockedOut(chat, params));
  useEffect(() => {
    if (hasLostAccess) void refetch();
  }, [hasLostAccess, refetch]);
  const opened = hasLostAccess ? undefined : known;
  const face = opened?.face;

  useActiveChannel(hasLostAccess ? undefined : found, isFocused);

  const mustClose = isFocused && !face && error instanceof ProfileUnread;
  const isPaywallStale = isFocused && face === 'paywall' && !!error && !isFetching;
  useEffect(() => {
    if (mustClose || isPaywallStale) showSnackbar(kind.loadFailed);
    if (mustClose) goBack();
  }, [mustClose, isPaywallStale, kind]);

  const isForSale = isFocused && (face === 'paywall' || face === 'trial');
  useEffect(() => {
    if (isForSale) return stalePaywalls.subscribe(() => void refetch());
  }, [isForSale, refetch]);

  const { channelType, is_part_of_ship, url_prefix, slug } = params;
  const isSoldInPackage = isFocused && face === 'paywall' && isPaidType(channelType) && is_part_of_ship === 'true';
  useEffect(() => {
    if (isSoldInPackage) void redirectToPackagePage({ url_prefix, slug });
  }, [isSoldInPackage, url_prefix, slug]);

  const hasFailed = !isFetching && (face === 'missing' || (!face && !!error));
  return { opened, hasFailed, reload: () => void refetch(), receipt: useReceipt(face) };
}
