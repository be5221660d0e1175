/*
 * Provides an empty set of answers, so it handles no requests.
 */
import type { CommunityAnswers } from './answer';

export const supportAnswers: CommunityAnswers = {};
