import { communityApi } from '@/api';
import type { TestimonialPage } from '@/api/community/testimonials';
import { nextOffset } from '@/api/paging';
import { usePagedQuery } from '@/components/query/usePagedQuery';
import { tokenStorage } from '@/platform/tokenStorage';
import { choiceOf } from '@/state/community/feedChoice';
import { queryKeys } from '@/state/queryKeys';
import { useAppSelector } from '@/state/store';

const PAGE_SIZE = 12;

/** The `show_submissions` parameter of each list. */
const showsSubmissions = { feed: undefined, members: undefined, live: false, submissions: true };

type Options = {
  enabled?: boolean;
  /** Called with each response, unless the list has been closed or replaced meanwhile. */
  onPage?: (page: TestimonialPage) => void;
};

/** The testimonials of the active space. Only the feed's stay cached. */
export function useTestimonials(list: keyof typeof showsSubmissions, { enabled, onPage }: Options = {}) {
  const activeSpaceId = useAppSelector((state) => choiceOf(state).space_id);
  return usePagedQuery({
    queryKey: [...queryKeys.testimonials, list, activeSpaceId],
    async queryFn({ pageParam: offset, signal }) {
      const space_id = activeSpaceId ?? ((await tokenStorage.fetchToken('activeSpaceId')) || undefined);
      const query = { space_id, limit: PAGE_SIZE, offset, show_submissions: showsSubmissions[list] };
      const page = (await communityApi.fetchTestimonials(query)).data.data;
      if (!signal.aborted) onPage?.(page);
      return page;
    },
    initialPageParam: 0,
    getNextPageParam: ({ results }: TestimonialPage, _pages, offset) => nextOffset(results, PAGE_SIZE, offset),
    rowsOf: ({ results }) => results,
    enabled,
    ...(list !== 'feed' && { gcTime: 0 }),
  });
}
