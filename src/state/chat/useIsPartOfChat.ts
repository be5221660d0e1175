import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';

import { communityApi } from '@/api';

import { useAppSelector } from '../store';

/** Members without any chat are not connected to the chat service. Defaults to true, also on an error. */
export function useIsPartOfChat() {
  const communityId = useAppSelector(({ community }) => community.community_id ?? '');
  const spaceId = useAppSelector(({ spaces }) => spaces.activeSpace?.space_id);
  const isFocused = useIsFocused();
  return useQuery({
    queryKey: ['isPartOfChat', communityId, spaceId],
    queryFn: () =>
      communityApi.fetchIsPartOfChat({ communityId, spaceId }).then(
        (reply) => reply.data?.isPartOfChat !== false,
        () => true,
      ),
    enabled: isFocused,
    // Refetch a false result: the member may have joined a chat since.
    staleTime: ({ state }) => (state.data ? Infinity : 0),
  }).data;
}
