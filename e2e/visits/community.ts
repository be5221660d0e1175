import type { CommunityHomeTabs, CommunityRoutes } from '../../src/navigation/params/community';
import type { Visits } from './visit';

export const communityVisits = {
  NotificationCenter: { shows: 'Leela Kapadia' },
} satisfies Visits<CommunityRoutes>;

export const communityHomeTabVisits = {} satisfies Visits<CommunityHomeTabs>;
