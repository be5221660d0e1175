import { useAppSelector } from '@/state/store';

export const useMayManageJobs = () => useAppSelector(({ community }) => !!community.follower_roles?.can_create_career);
