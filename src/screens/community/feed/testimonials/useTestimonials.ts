import { useQuery } from '@tanstack/react-query';

import { communityApi } from '@/api';
import { choiceOf } from '@/state/feedChoice';
import { hasTestimonials } from '@/state/rights';
import { useAppSelector } from '@/state/store';

/** Those of the open space; none where the community has no such tab, or they can't be read. */
export function useTestimonials() {
  const enabled = useAppSelector(hasTestimonials);
  const { space_id } = useAppSelector(choiceOf);
  const { data } = useQuery({
    queryKey: ['testimonials', 'feed', space_id],
    queryFn: () => communityApi.fetchTestimonials({ space_id, limit: 12, offset: 0 }),
    enabled,
  });
  const results = data?.data?.data?.results;
  return enabled && results?.length ? results : undefined;
}
