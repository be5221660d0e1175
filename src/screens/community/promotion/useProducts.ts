import { useQuery } from '@tanstack/react-query';

import { communityApi } from '@/api';
import { oncePerVisit } from '@/components/forms/FormScreen';

import { isProductKind, type Product } from './products';

type Requests = {
  offerings: Parameters<typeof communityApi.offerings>[0];
  events: Parameters<typeof communityApi.fetchEvents>[0];
  /** Loads the events after the offerings. By default they load when their kind is selected. */
  preloadsEvents?: boolean;
};

/** The query for the products of a kind. Events have an endpoint of their own, which fails and retries separately. */
export function useProducts(kind: string | undefined, requests: Requests) {
  const offerings = useQuery({
    ...oncePerVisit,
    queryKey: ['products', requests.offerings],
    queryFn: async () => (await communityApi.offerings(requests.offerings)).data ?? {},
  });
  const events = useQuery({
    ...oncePerVisit,
    queryKey: ['products', 'events', requests.events],
    queryFn: async () => (await communityApi.fetchEvents(requests.events)).data,
    enabled: kind === 'events' || (!!requests.preloadsEvents && offerings.isFetched),
  });
  const { error, isFetching, refetch } = kind === 'events' ? events : offerings;
  const listed = offerings.data && isProductKind(kind) ? (offerings.data[kind]?.items ?? []) : undefined;
  const data: Product[] | undefined = kind === 'events' ? events.data : listed;
  return { data, error, isFetching, refetch };
}
