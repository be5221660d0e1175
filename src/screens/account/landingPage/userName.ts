import { useQuery } from '@tanstack/react-query';

import { accountApi, asPromise } from '@/api';
import { useSettled } from '@/lib/useSettled';
import { queryClient } from '@/state/queries';

import { isUserName } from './checks';

const question = (name: string) => ({
  queryKey: ['userName', name],
  queryFn: () =>
    asPromise(accountApi.checkUserNameAvailability, { u_n: name }).then(
      () => true,
      () => false,
    ),
});

/** Debounced check of whether the user name is available. Undefined while loading, or if it can't be checked. */
export function useIsFree(name: string) {
  const asked = useSettled(name);
  const { data, isFetching } = useQuery({ ...question(asked), enabled: isUserName(asked) });
  return name === asked && !isFetching ? data : undefined;
}

/** Refetches, because the earlier check may have failed. */
export const isTaken = async (name: string) => isUserName(name) && !(await queryClient.fetchQuery(question(name)));
