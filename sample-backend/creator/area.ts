import type { Area } from '../area';
import { buyerAnswers } from './buyers';
import { dashboardAnswers, insightAnswers } from './dashboard';
import { supportAnswers } from './support';

export type CreatorSlice = {
  dashboard: { isEnabled: boolean };
  support: { page: string; userId: string; groupId: string; isMuted: boolean };
};

export const creatorArea = {
  seed: () => ({
    dashboard: { isEnabled: true },
    support: { page: '', userId: 'member-moderator', groupId: 'group-support', isMuted: false },
  }),
  accountAnswers: [dashboardAnswers, buyerAnswers],
  communityAnswers: [supportAnswers, insightAnswers],
  states: {
    maintenance: ({ dashboard }) => void (dashboard.isEnabled = false),
  },
} satisfies Area<CreatorSlice>;
