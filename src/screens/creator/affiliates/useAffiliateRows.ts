import { ownMessage } from '@/api';
import { byRowCount } from '@/api/paging';
import { usePagedQuery } from '@/components/query/usePagedQuery';

const FETCH_FAILED = 'Unable to fetch data';

export const NOTHING_SHARED = {
  icon: 'share-social-outline',
  subText: "You haven't shared any Affiliate yet!",
} as const;

type Read<Row> = (page: { limit: number; offset: number }) => Promise<{ data?: Row[] }>;

/** Pages by ten. The rows are dropped when the screen closes. */
export const useAffiliateRows = <Row>(key: string[], read: Read<Row>) =>
  usePagedQuery({
    queryKey: ['affiliates', ...key],
    queryFn: ({ pageParam: offset }) =>
      read({ limit: 10, offset }).then(
        ({ data = [] }) => data,
        (reason: unknown) => Promise.reject({ message: ownMessage(reason, FETCH_FAILED) }),
      ),
    initialPageParam: 0,
    getNextPageParam: byRowCount(),
    rowsOf: (page: Row[]) => page,
    gcTime: 0,
  });
