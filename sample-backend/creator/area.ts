import type { Area } from '../area';
import { supportAnswers } from './support';

export type CreatorSlice = {
  support: { page: string; userId: string; groupId: string; isMuted: boolean };
};

export const creatorArea = {
  seed: () => ({
    support: { page: '', userId: 'member-moderator', groupId: 'group-support', isMuted: false },
  }),
  accountAnswers: [],
  communityAnswers: [supportAnswers],
  states: {},
} satisfies Area<CreatorSlice>;
