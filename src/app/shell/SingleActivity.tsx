import { DeadEnd } from '@/components/DeadEnd';

export const SingleActivity = () => <DeadEnd text="There is nothing here." />;
