import { useEffect } from 'react';

import { cleanRecorder } from '@/components/audio/audioPlayer';
import { ActionSheet, type SheetAction } from '@/components/overlays/ActionSheet';
import { POST_ACTIONS } from '@/config/community';

import { blockAuthor, deletePost, editPost, pinPost, reportPost, toggleComments, unblockAuthor } from './menuActions';
import { blocking, deleting, reporting } from './moderation';
import type { PostSheetProps } from './openSheet';

function knownActions(subject: PostSheetProps) {
  const name = subject.post.user_details?.first_name ?? '';
  const turning = (to: 'on' | 'off') =>
    ({
      icon: 'chatbubble-outline',
      isCrossedOut: true,
      ask: { title: `Are you sure you want to turn ${to} commenting for this post?`, button: `Turn ${to}` },
      run: () => toggleComments(subject),
    }) as const;

  return new Map<string, Omit<SheetAction, 'label'>>([
    [POST_ACTIONS.EDIT, { icon: 'pencil-outline', run: () => editPost(subject) }],
    [POST_ACTIONS.DELETE, { ...deleting('this post'), run: () => deletePost(subject) }],
    [POST_ACTIONS.PIN_POST, { icon: 'pin-outline', run: () => pinPost(subject, true) }],
    [POST_ACTIONS.UNPIN_POST, { icon: 'pin-outline', isCrossedOut: true, run: () => pinPost(subject, false) }],
    [POST_ACTIONS.TURN_ON_COMMENTS, turning('on')],
    [POST_ACTIONS.TURN_OFF_COMMENTS, turning('off')],
    [POST_ACTIONS.REPORT, { ...reporting(name, 'post'), run: () => reportPost(subject) }],
    [POST_ACTIONS.REPORTED, { icon: 'flag-outline', note: 'This Post is already been reported' }],
    [POST_ACTIONS.BLOCK_USER, { ...blocking(name), run: () => blockAuthor(subject) }],
    [
      POST_ACTIONS.UNBLOCK_USER,
      {
        icon: 'person-remove-outline',
        ask: {
          title: `UnBlock ${name}`,
          text: 'Unblocking a member will give them access to engage in the community.',
          button: 'UnBlock',
        },
        run: () => unblockAuthor(subject),
      },
    ],
  ]);
}

/** A post that a link opened can belong to another feed than the one that its pin would replace. */
const isOfAnotherFeed = ({ post, place }: PostSheetProps) =>
  !!place.space_id && !!post.spaces?.length && !post.spaces.includes(place.space_id);

/** Shows the post's actions in the backend's order and with its labels. Unknown action types are skipped. */
export default function PostMenu(subject: PostSheetProps) {
  useEffect(() => void cleanRecorder(), []);
  const known = knownActions(subject);
  if (isOfAnotherFeed(subject)) [POST_ACTIONS.PIN_POST, POST_ACTIONS.UNPIN_POST].forEach((type) => known.delete(type));
  const actions = (subject.post.post_actions ?? []).flatMap(({ type, name }) => {
    const action = known.get(type);
    return action ? [{ ...action, label: name }] : [];
  });
  return <ActionSheet actions={actions} />;
}
