import { useQuery } from '@tanstack/react-query';

import { communityApi } from '@/api';

async function readCategories() {
  const { data } = await communityApi.getCategories({ type: 'categories' });
  return (data?.categories ?? []).filter((category) => category?.value);
}

/** The categories that the backend suggests for a community. */
export const useCategories = () =>
  useQuery({ queryKey: ['communityCategories'], queryFn: readCategories, staleTime: Infinity });
