import type { LeaderboardConfig } from '../../src/api/community/leaderboard';
import type { CommunityAnswers } from '../answer';
import { COIN } from '../pictures';

export type StoredLeaderboard = LeaderboardConfig & { is_xp_enabled?: boolean };

const AWARDS = [
  ['Create a post', 20],
  ['Comment on a post', 5],
  ['Vote in a poll', 2],
  ['Give the best answer', 50],
  ['Attend a webinar', 100],
  ['Finish a course', 300],
  ['Invite a friend', 75],
] as const;

export const sampleLeaderboard = (): StoredLeaderboard => ({
  coin_details: { name: 'Coins', image: COIN },
  settings: {
    awards: { awards: AWARDS.map(([name, points]) => ({ name, points, enabled: name !== 'Invite a friend' })) },
  },
  update_points_max_limit: '500',
  is_leaderboard_enabled: true,
  is_leaderboard_public: true,
  is_awards_enabled: true,
});

export const leaderboardAnswers: CommunityAnswers = {
  leaderBoardData({ duration }, { state: { members, blocked, leaderboard }, member }) {
    const ranking = members
      .filter(({ id, role, firstName }) => role === 'USER' && firstName && !blocked.includes(id))
      .map(({ id, firstName, picture, profile: { score = 0 } }, index) => {
        const share = duration === 'week' ? 0.1 + (index % 4) * 0.04 : duration === 'lifetime' ? 1 : 0.45;
        // The index keeps two members of the same first name from looking like one repeated row.
        const points = Math.round(score * share + index / 10);
        return {
          user_id: id,
          first_name: firstName,
          profile_pic: picture,
          points,
          xp: points,
          coins: Math.round(score / 4),
        };
      })
      .sort((a, b) => b.points - a.points)
      .map((entry, index, all) => ({ ...entry, rank: index + 1, percentile: 100 - (100 * index) / all.length }));
    const earning = leaderboard.settings.awards.awards.filter(({ enabled }) => enabled);
    return {
      data: {
        top_participants: ranking.slice(0, 20),
        current_user: ranking.find(({ user_id }) => user_id === member().id),
        configData: [
          ...earning.map(({ name, points }) => ({ name, points: Number(points), xp: 0 })),
          { name: 'A post is removed by a moderator', points: -25, xp: 0 },
        ],
        is_xp_enabled: leaderboard.is_xp_enabled,
      },
    };
  },

  getLBsettings: (_body, { state }) => ({ data: state.leaderboard }),

  saveLBsettings({ coin_details, settings }, { state }) {
    Object.assign(state.leaderboard, { coin_details, settings });
    return {};
  },
};
