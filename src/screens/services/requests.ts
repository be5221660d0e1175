import { type QueryKey, useQuery } from '@tanstack/react-query';

import { accountApi, asPromise, requireRecord } from '@/api';
import { oncePerVisit } from '@/components/forms/FormScreen';
import { useRefetchError } from '@/components/query/useRefetchError';
import { queryClient } from '@/state/queries';
import { queryKeys } from '@/state/queryKeys';

export const serviceKeys = {
  landing: ['services', 'landing'],
  list: ['services', 'list'],
  /** By service id. */
  page: ['services', 'page'],
  schedules: ['services', 'schedules'],
  bookings: ['services', 'bookings'],
} as const;

/** For what a screen displays: fetched on every visit and whenever the device is back online. */
export function usePageQuery<T>(queryKey: QueryKey, queryFn: () => Promise<T>) {
  const query = useQuery({ queryKey, queryFn, ...oncePerVisit, refetchOnReconnect: 'always' });
  useRefetchError(query);
  return query;
}

/** For what fills a form: fetched once per visit. */
export const useFormQuery = <T>(queryKey: QueryKey, queryFn: () => Promise<T>) =>
  useQuery({ queryKey, queryFn, ...oncePerVisit });

export async function fetchService(serviceId: string) {
  const { data } = await asPromise(accountApi.getSingleService, { serviceId });
  return requireRecord(data, '_id');
}

/** A save counts only if the response has a body. */
export async function requireBody(request: Promise<unknown>) {
  if (!(await request)) throw new Error('The response has no body');
}

/** Refetches the lists that show services, here and in other areas. */
export function refreshServiceLists() {
  for (const queryKey of [serviceKeys.landing, serviceKeys.list, queryKeys.ownOfferings]) {
    void queryClient.invalidateQueries({ queryKey });
  }
}
