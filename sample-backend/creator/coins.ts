/*
 * Answers the request for a member's coin balance and history. The history is generated rather
 * than stored, cycling through a fixed order of rules, and is cut to the requested page before
 * being grouped by month. A member without a score gets no entries.
 */
import type { CoinLedgerEntry } from '../../src/api/community/leaderboard';
import type { CommunityAnswers } from '../answer';
import { COIN } from '../pictures';

const RULES = [
  { value: 'post', name: 'Create a post', points: 20, xp: 0 },
  { value: 'comment', name: 'Comment on a post', points: 5, xp: 0 },
  { value: 'lesson', name: 'Finish a lesson', points: 0, xp: 20 },
  { value: 'comment_removed', name: 'A comment is removed', points: -5, xp: 0 },
  { value: 'best_answer', name: 'Give the best answer', points: 50, xp: 0 },
  { value: 'vote', name: 'Vote in a poll', points: 2, xp: 0 },
  { value: 'webinar', name: 'Attend a webinar', points: 100, xp: 0 },
];

const SPENT = 40;

const ORDER = [0, 1, 2, 3, 4, 1, 5, 6, 2, 1, 0, 5, 4];

/** Forty entries, newest first, ten in each of the last four full months: the second month spans two pages. */
function entries() {
  const now = new Date();
  return Array.from({ length: 40 }, (_, index) => {
    const { value, name, points, xp } = RULES[ORDER[index % ORDER.length]!]!;
    // The month may be negative, and Date.UTC then carries it into the year before: in February,
    // index 30 gives 1 - 1 - 3 = -3, which is October.
    const month = now.getUTCMonth() - 1 - Math.floor(index / 10);
    const time = Date.UTC(
      now.getUTCFullYear(),
      month,
      26 - (index % 10) * 2,
      3 + ((index * 5) % 13),
      (index * 17) % 60,
    );
    return { _id: `coins-${index}`, event_value: value, name, points, xp, updatedAt: new Date(time).toISOString() };
  });
}

export const coinAnswers: CommunityAnswers = {
  getTransactions({ limit, skip }, { member }) {
    const { score = 0 } = member().profile;
    const coins = Math.max(score - SPENT, 0);
    const months: Record<string, CoinLedgerEntry[]> = {};
    for (const entry of score ? entries().slice(skip, skip + limit) : []) {
      // Keys are the first day of the month. A month split by a page boundary appears on both
      // pages with different entries.
      (months[`${entry.updatedAt.slice(0, 7)}-01`] ??= []).push(entry);
    }
    return {
      data: {
        current_user_score: { coins, xp: score && 120, lifetime_coins: score, is_xp_enabled: true },
        coin_details: { image: COIN },
        config_data: RULES,
        monthly_batched_ledger: months,
      },
    };
  },
};
