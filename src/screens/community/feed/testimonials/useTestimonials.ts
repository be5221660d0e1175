import { useEffect, useState } from 'react';

import { communityApi } from '@/api';
import type { Testimonial } from '@/api/community/packages';
import { choiceOf } from '@/state/feedChoice';
import { hasTestimonials } from '@/state/rights';
import { useAppSelector } from '@/state/store';

/** Those of the open space; none where the community has no such tab, or they can't be read. */
export function useTestimonials() {
  const isOffered = useAppSelector(hasTestimonials);
  const { space_id } = useAppSelector(choiceOf);
  const [read, setRead] = useState<{ space_id?: string; results?: Testimonial[] }>({});

  useEffect(() => {
    if (!isOffered) return;
    let isCurrent = true;
    communityApi
      .fetchTestimonials({ space_id, limit: 12, offset: 0 })
      .then(({ data }) => isCurrent && setRead({ space_id, results: data.data.results }))
      .catch(() => {});
    return () => {
      isCurrent = false;
    };
  }, [isOffered, space_id]);

  return isOffered && read.space_id === space_id && read.results?.length ? read.results : undefined;
}
