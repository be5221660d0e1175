import type { CreatorRoutes, CreatorTabs } from '../../src/navigation/params/creator';
import type { Visits } from './visit';

export const creatorVisits = {
  SupportSettings: { shows: 'Support Settings' },
} satisfies Visits<CreatorRoutes>;

export const creatorTabVisits = {} satisfies Visits<CreatorTabs>;
