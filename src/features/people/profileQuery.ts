import { queryOptions } from '@tanstack/react-query';

import { communityApi } from '@/api';
import { queryKeys } from '@/state/queryKeys';

/** The profile of the member `id`. A request without `user_id` returns the viewer's own. */
export const profileQuery = (id: string | undefined, request: { community_id: string; user_id?: string }) =>
  queryOptions({
    queryKey: [...queryKeys.profile, id],
    queryFn: async () => {
      const { data } = await communityApi.getUserProfileDetails(request);
      if (!data) throw new Error('The response has no profile');
      return data;
    },
  });
