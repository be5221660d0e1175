import { useQuery } from '@tanstack/react-query';

import { firstPageOf, useCommunityId } from '../queries';
import { bought, offered } from '../sources';

export const NO_COURSES = 'Creator has not added any courses yet. Watch out this space for new courses.';

export const FULL_LISTS = { bought: 'CoursePurchases', offered: 'CourseOfferings' } as const;

export const FLAGS = { bought: { fromPurchases: true }, offered: { fromOfferings: true } };

/** The first bought and offered courses. It is loading until there is a course or every request has settled. */
export function useCourses(limit: number, withPurchases = true) {
  const community_id = useCommunityId();
  const purchases = useQuery({ ...firstPageOf(bought('courses', limit), community_id), enabled: withPurchases });
  const offerings = useQuery(firstPageOf(offered('courses', limit), community_id));
  const sides = [
    ...(withPurchases ? [{ side: 'bought' as const, query: purchases }] : []),
    { side: 'offered' as const, query: offerings },
  ];
  const groups = sides.map(({ side, query: { data, error, isFetching, refetch } }) => ({
    side,
    items: data?.items ?? [],
    hasMore: !!data?.hasMore,
    error: data || isFetching ? null : error,
    retry: () => void refetch(),
  }));
  const isKnown = groups.some(({ items }) => items.length) || sides.every(({ query }) => query.data);
  return {
    data: isKnown ? groups.filter(({ items, error }) => items.length || error) : undefined,
    error: groups.find(({ error }) => error)?.error,
    isFetching: sides.some(({ query }) => query.isFetching),
    refetch: () => Promise.all(sides.map(({ query }) => query.refetch())),
  };
}

export type CourseGroup = NonNullable<ReturnType<typeof useCourses>['data']>[number];
