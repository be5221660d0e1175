import { queryClient } from '@/state/queries';
import { useAppSelector } from '@/state/store';

/** The prefix of the queries of the list and of a job's page. */
export const JOBS = ['jobs'];

export const refetchJobs = () => void queryClient.invalidateQueries({ queryKey: JOBS });

export const useMayManageJobs = () => useAppSelector(({ community }) => !!community.follower_roles?.can_create_career);
