import { useQuery } from '@tanstack/react-query';

import { accountApi, asPromise } from '@/api';
import { useSettled } from '@/lib/useSettled';
import { queryClient } from '@/state/queries';

import { isUserName } from './checks';

const question = (name: string) => ({
  queryKey: ['userName', name],
  queryFn: () => asPromise(accountApi.checkUserNameAvailability, { u_n: name }).then(() => true),
});

/** Debounced check of whether the user name is available. Undefined while loading. A failure counts as taken. */
export function useIsFree(name: string) {
  const asked = useSettled(name);
  const { isSuccess, isFetching } = useQuery({ ...question(asked), enabled: isUserName(asked) });
  return isUserName(asked) && name === asked && !isFetching ? isSuccess : undefined;
}

/** Refetches, because the earlier check may have failed. */
export const isTaken = async (name: string) =>
  isUserName(name) && !(await queryClient.fetchQuery(question(name)).catch(() => false));
