import { useQuery } from '@tanstack/react-query';

import { communityApi } from '@/api';

const readTopics = async () => ((await communityApi.getInterests()).data ?? []).filter((topic) => topic?.value);

/** The community's list of interests. */
export const useTopics = () => useQuery({ queryKey: ['interests'], queryFn: readTopics });
