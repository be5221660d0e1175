import type { communityApi } from '@/api';
import type { ForumPost, ForumReply } from '@/api/community/lessonForum';
import { parseTime } from '@/lib/format/time';
import { withCount } from '@/lib/format/words';
import { withoutGaps } from '@/platform/dictation';

/** A post, or one of its replies. */
export type Item = { post: ForumPost; reply?: ForumReply };

export type Draft = { text: string; target?: Item & { action: 'reply' | 'edit' } };

export const NO_DRAFT: Draft = { text: '' };

export type ForumPage = Awaited<ReturnType<typeof communityApi.getCohortForum>>;

/** The pages with another number of replies to one post. */
export const withReplies = (pages: ForumPage[], { activity_id }: ForumPost, added: number) =>
  pages.map(({ data }) => ({
    data: {
      ...data,
      activities: data.activities.map((post) => {
        const { reaction_counts: counts } = post;
        if (post.activity_id !== activity_id) return post;
        return { ...post, reaction_counts: { ...counts, comment: (counts?.comment ?? 0) + added } };
      }),
    },
  }));

/** The fields that posts and replies name differently. */
export function viewOf({ post, reply }: Item) {
  const { user_details, created_at, is_owner, own_reactions } = reply ?? post;
  const actions = (reply ? reply.comment_actions : post.post_actions) ?? [];
  return {
    id: reply ? `reply ${reply.reaction_id}` : post.activity_id,
    text: (reply ? reply.metadata.text : post.caption) ?? '',
    author: user_details,
    createdAt: created_at,
    isByOwner: !!is_owner,
    isLiked: !!own_reactions?.is_reacted,
    likes: (reply ? reply.sub_reaction_count?.like : post.reaction_counts?.thumbs_up) ?? 0,
    canEdit: actions.some(({ type }) => type === 'edit'),
    canDelete: actions.some(({ type }) => type === 'delete'),
  };
}

/** How often the member has posted this text: only the author may edit a post. */
export const countOf = (pages: ForumPage[], text: string) =>
  pages
    .flatMap(({ data }) => data.activities.map((post) => viewOf({ post })))
    .filter((view) => view.canEdit && view.text.trim() === withoutGaps(text).trim()).length;

export function relativeTime(time: string | undefined, now: number) {
  const created = parseTime(time);
  if (!created) return '';
  const minutes = Math.floor((now - created.valueOf()) / 60_000);
  if (minutes < 2) return 'Now';
  if (minutes < 60) return `${minutes} minutes ago`;
  return minutes < 1440 ? `${withCount(Math.floor(minutes / 60), 'hour')} ago` : created.format('DD/MM/YYYY');
}
