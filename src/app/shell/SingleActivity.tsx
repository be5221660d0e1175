import { DeadEnd } from '../DeadEnd';

export const SingleActivity = () => <DeadEnd text="There is nothing here." />;
