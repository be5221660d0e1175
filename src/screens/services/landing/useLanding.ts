import { useIsMutating, useMutation, useMutationState } from '@tanstack/react-query';

import { accountApi, asPromise, REQUEST_FAILED, requireRecord } from '@/api';
import type { AnsweredQuestion, ProviderLandingData } from '@/api/account/services';
import { settle } from '@/state/community/requests';
import { queryClient } from '@/state/queries';

import { serviceKeys, usePageQuery } from '../requests';

async function fetchLanding(): Promise<ProviderLandingData> {
  const response = await asPromise(accountApi.personalInteractionLandingData, {});
  const data = requireRecord(response.data, 'statusAndContact');
  const held = queryClient.getQueryData<ProviderLandingData>(serviceKeys.landing);
  const accessStatus = data.statusAndContact.accessStatus || held?.statusAndContact.accessStatus || 'NEW';
  // A response without a status changes neither the status nor what an accepted creator sees.
  const shown = data.statusAndContact.accessStatus ? data : (held ?? data);
  return {
    ...shown,
    statusAndContact: { ...shown.statusAndContact, accessStatus },
    providerAceesQns: data.providerAceesQns ?? held?.providerAceesQns,
  };
}

export const useLanding = () => usePageQuery(serviceKeys.landing, fetchLanding);

function markPending() {
  queryClient.setQueryData<ProviderLandingData>(
    serviceKeys.landing,
    (data) => data && { ...data, statusAndContact: { ...data.statusAndContact, accessStatus: 'PENDING' } },
  );
}

const mutationKey = ['accessRequest'];

/** A mutation, because the request outlives the questions screen: the landing shows its progress. */
export function useAccessRequest() {
  const isSending = useIsMutating({ mutationKey }) > 0;
  const sent = useMutationState({
    filters: { mutationKey },
    select: ({ state }) => state.variables as AnsweredQuestion[] | undefined,
  });
  const { mutate } = useMutation({
    mutationKey,
    gcTime: Infinity,
    mutationFn: (qn_ans: AnsweredQuestion[]) =>
      settle(asPromise(accountApi.accessRequest1v1, { qn_ans }), { done: markPending, otherwise: REQUEST_FAILED }),
  });

  function requestAccess(answers: AnsweredQuestion[]) {
    if (!queryClient.isMutating({ mutationKey })) mutate(answers);
  }
  return { isSending, lastAnswers: sent.at(-1), requestAccess };
}
