import { useQuery } from '@tanstack/react-query';

import { accountApi, asPromise, failWith, ownMessage, requireRecord, resultOf } from '@/api';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { useRefetchError } from '@/components/query/useRefetchError';
import { useRequest } from '@/components/query/useRequest';
import { useWhenFocused } from '@/components/useWhenFocused';
import type { OfferedKind } from '@/features/chats/kinds';
import { openOverHome, target } from '@/navigation/rootNavigation';
import { queryKeys } from '@/state/queryKeys';
import { showSnackbar } from '@/state/snackbar';

const endpoints = {
  channel: {
    load: accountApi.fetchSubscriptionDetailsForChannelExtend,
    stop: accountApi.stopSubscriptionForChannel,
    leave: accountApi.stopDirectSubscriptionForChannel,
  },
  group: {
    load: accountApi.fetchSubscriptionDetailsForGroupExtend,
    stop: accountApi.stopSubscriptionForGroup,
    leave: accountApi.stopDirectSubscriptionForGroup,
  },
};

export function useSubscription(kind: OfferedKind, refCode: string | undefined) {
  const { data, error, isFetching, dataUpdatedAt, refetch } = useQuery({
    queryKey: [...queryKeys.offering, refCode, 'subscription', kind.name],
    async queryFn() {
      if (!refCode) throw new Error('No chat was named');
      return requireRecord(await asPromise(endpoints[kind.name].load, { refCode }), 'channelDetail');
    },
    gcTime: 0,
  });

  useRefetchError({ data, error, isFetching }, kind.loadFailed);
  return {
    query: { data, error: error && ownMessage(error, kind.loadFailed), isFetching, refetch },
    loadedAt: dataUpdatedAt,
  };
}

/**
 * `stop` asks first. Without a `subscriptionID`, it leaves a chat that the owner added the member to. After a failure it
 * calls `readAgain`: the backend may have stopped the subscription all the same.
 */
export function useStopping({ name }: OfferedKind, readAgain: () => Promise<unknown>) {
  const confirm = useConfirm();
  const [isSending, run] = useRequest(showSnackbar);
  const [isStopped, whenFocused] = useWhenFocused();

  async function send(channelID: string, subscriptionID?: string) {
    const { status, data } = await (subscriptionID
      ? resultOf(endpoints[name].stop, { channelID, subscriptionID })
      : resultOf(endpoints[name].leave, { channelID }));
    if (status !== 200 || !data) failWith(data, 'Unable to stop subscription. Please try later!');
  }

  async function stop(channelID: string, subscriptionID?: string) {
    const text = `You will be removed from this ${name}${subscriptionID ? ' and no further payment will be charged' : ''}`;
    const question = { title: 'Are you sure?', text, cancel: 'CANCEL', button: 'STOP SUBSCRIPTION' };
    if (await confirm({ ...question, isDestructive: true })) {
      await run(
        () =>
          send(channelID, subscriptionID).catch(async (reason: unknown) => {
            await readAgain();
            throw reason;
          }),
        () => void whenFocused(() => openOverHome(target('SubscriptionStop'))),
      );
    }
  }
  return { isStopping: isSending || isStopped, stop };
}
