import { type InfiniteData, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { communityApi, errorMessage, orReadAgain } from '@/api';
import type { ForumPost, ForumReply } from '@/api/community/lessonForum';
import { useForm } from '@/components/forms/useForm';
import { usePagedQuery } from '@/components/query/usePagedQuery';
import { showSnackbar } from '@/state/snackbar';

import type { Place } from '../lessonRules';
import { countOf, type Draft, type ForumPage, type Item, NO_DRAFT, viewOf, withReplies } from './forumRules';

const LIMIT = 10;
const LIKE_DELAY = 500;

const lessonRef = ({ lesson }: Place) => ({ offering_id: lesson._id, offering_type: 'content' as const });
const postRef = ({ activity_id, foreign_id }: ForumPost) => ({ activity_id, foreign_id });
const replyRef = ({ activity_id, reaction_id = '', metadata }: ForumReply) => ({
  activity_id,
  reaction_id,
  foreign_id: metadata.reaction_foreign_id ?? '',
});
const repliesKey = ({ activity_id }: ForumPost) => ['lessonForumReplies', activity_id];

function sendDraft(place: Place, { text, target }: Draft) {
  if (target?.reply) {
    return communityApi.editReplyForum({ ...replyRef(target.reply), reaction_type: 'comment', comment_text: text });
  }
  if (target?.action === 'reply') return communityApi.addCommentReply({ ...postRef(target.post), comment_text: text });
  const body: Parameters<typeof communityApi.addCommentForum>[0] = {
    ...lessonRef(place),
    creator_id: place.cohort.creatorID,
    course_id: place.cohort._id,
    activity: { activity_type: 'POST', caption: text, attachment_type: 'TEXT', media: [{ text }] },
  };
  if (!target) return communityApi.addCommentForum(body);
  return communityApi.editCommentForum({ ...body, activity: { ...body.activity, id: target.post.activity_id } });
}

function sendLike({ post, reply }: Item, isLiked: boolean) {
  const reaction_action_type = isLiked ? 'add' : 'remove';
  if (!reply)
    return communityApi.addCommentLike({ ...postRef(post), reaction_type: 'thumbs_up', reaction_action_type });
  const { reaction_id: comment_id, ...ref } = replyRef(reply);
  return communityApi.addReplyLike({ ...ref, comment_id, reaction_type: 'like', reaction_action_type });
}

function sendDelete(place: Place, { post, reply }: Item) {
  if (!reply) return communityApi.delCommForum({ ...lessonRef(place), activity_id: post.activity_id });
  const { reaction_id, foreign_id } = replyRef(reply);
  return communityApi.delReplyForum({ reaction_id, foreign_id });
}

export const useReplies = (post: ForumPost, enabled: boolean) =>
  usePagedQuery({
    queryKey: repliesKey(post),
    queryFn: ({ pageParam: id_lt }) =>
      communityApi.getCommentReply({ activity_id: post.activity_id, limit: LIMIT, reaction_type: 'comment', id_lt }),
    initialPageParam: '',
    getNextPageParam: ({ data }) => (data.has_next ? data.id_lt : undefined),
    rowsOf: ({ data }) => data.reactions,
    gcTime: 0,
    enabled,
  });

/** The posts of a lesson's forum, the composer's draft and the member's actions. */
export function useForum(place: Place) {
  const client = useQueryClient();
  const postsKey = ['lessonForum', place.lesson._id];
  const posts = usePagedQuery({
    queryKey: postsKey,
    queryFn: ({ pageParam }) =>
      communityApi.getCohortForum({ ...lessonRef(place), limit: LIMIT, last_activity_id: pageParam }),
    initialPageParam: '',
    getNextPageParam: ({ data }) => (data.has_next ? data.last_activity_id : undefined),
    rowsOf: ({ data }) => data.activities,
    gcTime: 0,
  });
  /** How many posts the member has sent. */
  const [additions, setAdditions] = useState(0);
  /** By post id. A post without an entry has never been expanded. */
  const [expanded, setExpanded] = useState<Partial<Record<string, boolean>>>({});
  /** Optimistic likes, by item id. */
  const [liked, setLiked] = useState<Partial<Record<string, boolean>>>({});
  /** What a failed like reverts to. The state before the tap won't do: that tap may have failed too. */
  const savedLikes = useRef(new Map<string, boolean>());
  const expand = ({ activity_id }: ForumPost, isOpen: boolean) =>
    setExpanded((old) => ({ ...old, [activity_id]: isOpen }));

  /** All loaded pages, so that the list keeps its place. */
  const reload = () => client.invalidateQueries({ queryKey: postsKey });

  /** Reads only the replies. `added` is by how many the post has more. */
  function reloadThread(post: ForumPost, added: number) {
    client.setQueryData<InfiniteData<ForumPage>>(
      postsKey,
      (old) => old && { ...old, pages: withReplies(old.pages, post, added) },
    );
    void client.invalidateQueries({ queryKey: repliesKey(post) });
  }

  /** For a draft that may have arrived. */
  const readAgain = ({ target }: Draft) =>
    Promise.all([reload(), target && client.invalidateQueries({ queryKey: repliesKey(target.post) })]);

  const comment = useForm({
    subject: 'Comment',
    id: undefined,
    about: place.lesson._id,
    empties: true,
    load: () => NO_DRAFT,
    send: (draft): Promise<unknown> => orReadAgain(sendDraft(place, draft), () => readAgain(draft)),
    done(_reply, { target }) {
      if (!target) {
        // The first page is enough: the list starts at the top.
        void posts.refetch().then(() => setAdditions((count) => count + 1));
      } else if (target.reply || target.action === 'reply') {
        reloadThread(target.post, target.reply ? 0 : 1);
        expand(target.post, true);
      } else void reload();
      return { ifLeft: 'Comment posted', next: 'stay' };
    },
    shownIn: {
      isRead: !!posts.data,
      countOf: ({ text, target }) =>
        target ? 0 : countOf(client.getQueryData<InfiniteData<ForumPage>>(postsKey)?.pages ?? [], text),
    },
  });

  /** Text that is already typed stays, but an edit isn't mixed with it: what it interrupts comes back afterwards. */
  function write(target: NonNullable<Draft['target']>) {
    if (target.action === 'edit') comment.interrupt({ target, text: viewOf(target).text });
    else if (comment.latest().target?.action === 'edit') comment.interrupt({ target, text: '' });
    else comment.accept({ target });
  }

  /** The text of a reply stays, as a new comment. */
  function cancel() {
    if (comment.latest().target?.action === 'edit') comment.restart(NO_DRAFT);
    else comment.accept({ target: undefined });
  }

  /** Ends what was being written about a deleted item. */
  function forget({ post, reply }: Item) {
    const { target } = comment.latest();
    const isAbout = reply
      ? target?.reply?.reaction_id === reply.reaction_id
      : target?.post.activity_id === post.activity_id;
    if (isAbout) cancel();
  }

  function like(item: Item, isLiked: boolean) {
    const { id } = viewOf(item);
    setLiked((old) => ({ ...old, [id]: isLiked }));
    const revert = (reason: unknown) => {
      setLiked((old) => ({ ...old, [id]: savedLikes.current.get(id) }));
      showSnackbar(errorMessage(reason));
    };
    setTimeout(() => void sendLike(item, isLiked).then(() => savedLikes.current.set(id, isLiked), revert), LIKE_DELAY);
  }

  const remove = (item: Item) =>
    void sendDelete(place, item).then(
      () => {
        forget(item);
        if (item.reply) reloadThread(item.post, -1);
        else void reload();
      },
      (reason: unknown) => showSnackbar(errorMessage(reason)),
    );

  return { posts, additions, expanded, expand, liked, like, comment, write, cancel, isBusy: comment.isBusy, remove };
}

export type Forum = ReturnType<typeof useForum>;
