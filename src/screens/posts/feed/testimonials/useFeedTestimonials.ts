import { useTestimonials } from '@/features/testimonials/useTestimonials';
import { hasTestimonials } from '@/state/community/rights';
import { useAppSelector } from '@/state/store';

/** Testimonials of the active space. Undefined if the community has no such tab, has none, or the request failed. */
export function useFeedTestimonials() {
  const enabled = useAppSelector(hasTestimonials);
  const { data } = useTestimonials('feed', { enabled });
  return enabled && data?.length ? data : undefined;
}
