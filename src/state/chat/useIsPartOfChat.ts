import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';

import { communityApi } from '@/api';

import { useAppSelector } from '../store';

/** Members without any chat are not connected to the chat service. An error counts as true until a request succeeds. */
export function useIsPartOfChat() {
  const communityId = useAppSelector(({ community }) => community.community_id ?? '');
  const spaceId = useAppSelector(({ spaces }) => spaces.activeSpace?.space_id);
  const isFocused = useIsFocused();
  const { data, isFetched } = useQuery({
    queryKey: ['isPartOfChat', communityId, spaceId],
    queryFn: async () => (await communityApi.fetchIsPartOfChat({ communityId, spaceId })).data?.isPartOfChat !== false,
    enabled: isFocused,
    // Refetch a false result: the member may have joined a chat since.
    staleTime: ({ state }) => (state.data ? Infinity : 0),
  });
  return data ?? (isFetched ? true : undefined);
}
