import type { CommunityAnswers } from './answer';

export const notificationAnswers: CommunityAnswers = {};
