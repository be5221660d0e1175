/*
 * Types a member's coin ledger, the community ranking and the settings behind it, and binds them
 * to their calls. Points and XP run side by side, with XP optional and accompanied by an
 * `is_xp_enabled` flag. Settings are loaded in one shape and saved in another, so a loaded config
 * has to be rearranged before it is sent back.
 */
import { type Data, post, read } from '../row';

export type CoinLedgerEntry = {
  _id: string;
  name: string;
  /**
   * Matches a `value` in `config_data`; that list is optional, so the lookup needs a fallback.
   */
  event_value: string;
  points: number;
  xp: number;
  updatedAt: string;
};

/**
 * When pages are joined, entries under the same key must be concatenated, since spreading one
 * record over another would replace the earlier array.
 */
export type CoinLedgerPage = {
  /** Keyed by a date within the month. */
  monthly_batched_ledger?: Record<string, CoinLedgerEntry[]>;
  coin_details?: { image?: string };
  /** Describes each `event_value`. */
  config_data?: { value: string; name: string; points?: number; xp?: number }[];
  current_user_score?: { coins?: number; lifetime_coins?: number; xp?: number; is_xp_enabled?: boolean };
};

export type LeaderboardEntry = {
  user_id: string;
  first_name: string;
  profile_pic?: string;
  points?: number;
  xp?: number;
  rank: number;
  coins?: number;
  percentile?: number;
};

export type PointsCriterion = { name: string; points?: number; xp?: number };

export type Leaderboard = {
  top_participants: LeaderboardEntry[];
  /**
   * Held apart from `top_participants`, so the member's own rank can be shown without searching
   * that list.
   */
  current_user?: LeaderboardEntry;
  configData: PointsCriterion[];
  is_xp_enabled?: boolean;
  coin_details?: { image: string; name: string };
  xp_details?: { image: string };
};

/** One way of earning coins; `points` is an empty string while its input is empty. */
export type AwardSetting = { name: string; enabled: boolean; points: number | '' };

type LeaderboardSwitches = { is_leaderboard_enabled: boolean; is_leaderboard_public: boolean };

export type LeaderboardConfig = LeaderboardSwitches & {
  coin_details: { name: string; image: string };
  settings: { awards: { awards: AwardSetting[] } };
  /**
   * Convert it to a number before comparing: as text, "9" ranks above "10".
   */
  update_points_max_limit?: string | number;
  is_awards_enabled: boolean;
};

/**
 * On loading, `is_awards_enabled` sits at the top level; on saving, it belongs inside
 * `settings.awards`, next to the list. The points limit is not part of what is saved.
 */
type LeaderboardEdit = LeaderboardSwitches &
  Pick<LeaderboardConfig, 'coin_details'> & {
    community_id: string;
    settings: { awards: { is_awards_enabled: boolean; awards: AwardSetting[] } };
  };

export const leaderboardRows = {
  getTransactions: read<{ limit: number; skip: number }, Data<CoinLedgerPage>>('/api/community/leaderboard/get/ledger'),
  leaderBoardData: read<{ community_id: string; duration: 'week' | 'month' | 'lifetime' }, Data<Leaderboard>>(
    '/api/community/leaderboard/leaderboard_participants',
  ),
  getLBsettings: read<{ community_id: string }, Data<LeaderboardConfig>>(
    '/api/community/leaderboard/get_leaderboard_config',
  ),
  saveLBsettings: post<LeaderboardEdit>('/api/community/leaderboard/set_leaderboard_config', { changes: [] }),
};
