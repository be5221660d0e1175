import { useQuery } from '@tanstack/react-query';

import { communityApi } from '@/api';
import { choiceOf } from '@/state/community/feedChoice';
import { queryKeys } from '@/state/queryKeys';
import { hasTestimonials } from '@/state/community/rights';
import { useAppSelector } from '@/state/store';

/** Testimonials of the active space. Undefined if the community has no such tab, has none, or the request failed. */
export function useTestimonials() {
  const enabled = useAppSelector(hasTestimonials);
  const { space_id } = useAppSelector(choiceOf);
  const { data } = useQuery({
    queryKey: [...queryKeys.testimonials, 'feed', space_id],
    queryFn: () => communityApi.fetchTestimonials({ space_id, limit: 12, offset: 0 }),
    select: (reply) => reply.data.data.results,
    enabled,
  });
  return enabled && data?.length ? data : undefined;
}
