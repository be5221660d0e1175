import type { CommunityHomeTabs, CommunityRoutes } from '../../src/navigation/params/community';
import type { Visits } from './visit';

export const communityVisits = {
  NotificationCenter: { shows: 'Leela Kapadia' },

  Communities: { shows: 'Market notes' },
  Landing: { shows: 'Welcome Ishaan' },
  UserLandingPage: { shows: 'Long-term investing' },
} satisfies Visits<CommunityRoutes>;

export const communityHomeTabVisits = {
  Communities: { shows: 'Market notes' },
} satisfies Visits<CommunityHomeTabs>;
