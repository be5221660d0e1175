import { useQuery } from '@tanstack/react-query';

import { isMultiCommunity } from '@/config/build';
import { MINUTE } from '@/lib/units';
import { hasOtherCommunities } from '@/state/community/communities';
import { queryKeys } from '@/state/queryKeys';

/** True if there is a list of communities to return to. */
export function useHasOtherCommunities() {
  const { data = false } = useQuery({
    queryKey: [...queryKeys.landingPage, 'others'],
    queryFn: hasOtherCommunities,
    enabled: isMultiCommunity,
    // The member may return from joining one.
    refetchOnWindowFocus: true,
    staleTime: MINUTE,
  });
  return data;
}
