import { type QueryKey, useQuery } from '@tanstack/react-query';

import { accountApi, asPromise, requireRecord } from '@/api';
import { oncePerVisit } from '@/components/forms/FormScreen';
import { useRefetchError } from '@/components/query/useRefetchError';
import { queryKeys } from '@/state/queryKeys';

export const serviceKeys = {
  landing: [...queryKeys.services, 'landing'],
  list: [...queryKeys.services, 'list'],
  /** By service id. */
  page: [...queryKeys.services, 'page'],
  schedules: [...queryKeys.services, 'schedules'],
  bookings: [...queryKeys.services, 'bookings'],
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
  requireRecord(await request);
}
