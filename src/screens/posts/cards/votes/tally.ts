import type { Activity } from '@/api/records';
import { clamp } from '@/lib/clamp';

/** An option ready to render; `share` is in percent. */
export type Choice = { id: number; text: string; share: number; isChosen: boolean; isRight: boolean };

/** Computes the results of a poll or quiz, including the member's own choice. */
export function tally(post: Activity) {
  const { options = [], global_answer } = post.media?.[0] ?? {};
  const { is_answered = false, is_option, user_selected_option } = post.poll_qna_metadata ?? {};
  const total = options.reduce((sum, { count }) => sum + (count || 0), 0);
  const countsExtra = post.activity_type === 'QNA' && !is_option;

  let shared = 0;
  const choices = options.flatMap(({ option_id, option, count, answerIndex }, index): Choice[] => {
    if (!option) return [];
    const votes = (count || 0) + (countsExtra && answerIndex === index + 1 ? 1 : 0);
    const exact = index === options.length - 1 ? 100 - shared : (votes / total) * 100;
    const share = total ? clamp(exact, 0, 100) : 0;
    shared += share;
    const isChosen = is_answered && user_selected_option?.option_id === option_id;
    return [{ id: option_id, text: option, share, isChosen, isRight: option_id === global_answer }];
  });

  const showsResults = is_answered || !!post.is_created_by_self || !!post.is_expired;
  return { choices, total, isAnswered: is_answered, showsResults };
}

/** Formats a percentage: "50%", "33.3%". */
export const shareText = (share: number) => `${Number(share.toFixed(1))}%`;

const counted = ({ media }: Activity, optionId: number, step: number) =>
  media?.map((entry, index) =>
    index > 0
      ? entry
      : {
          ...entry,
          options: entry.options?.map((option) =>
            option.option_id === optionId ? { ...option, count: Math.max(0, (option.count || 0) + step) } : option,
          ),
        },
  );

/** Returns the fields changed by the member's vote; empty if they have already voted. */
export function withVote(post: Activity, option_id: number): Partial<Activity> {
  if (post.poll_qna_metadata?.is_answered) return {};
  return {
    media: counted(post, option_id, 1),
    poll_qna_metadata: { ...post.poll_qna_metadata, is_answered: true, user_selected_option: { option_id } },
  };
}

/** Rolls back `withVote`. Returns no changes if a refetch has already dropped the vote. */
export function withoutVote(post: Activity, optionId: number): Partial<Activity> {
  const { user_selected_option, ...rest } = post.poll_qna_metadata ?? {};
  if (user_selected_option?.option_id !== optionId) return {};
  return { media: counted(post, optionId, -1), poll_qna_metadata: { ...rest, is_answered: false } };
}
