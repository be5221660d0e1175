import type { Activity } from '@/api/records';
import type { InSpace } from '@/api/row';
import { POST_ACTIONS } from '@/config/community';
import { navigate } from '@/navigation/rootNavigation';
import { applyLocalChange } from '@/state/community/localChanges';
import { refOf, settle, spaceApi } from '@/state/community/requests';
import {
  deleteActivity,
  deleteUserActivityAndUpdateBlockState,
  isSame,
  pinActivity,
  removeFromBookmarksList,
  reportUserPost,
  setActiveActivity,
  setAllActivities,
  setPinnedPosts,
  unPinActivity,
  updateUserBlockStatus,
  updateUserUnBlockStatus,
  withAction,
} from '@/state/slices/feed';
import { store } from '@/state/store';

import { changePost } from './changePost';
import { BLOCKED, reportOn } from './moderation';
import type { PostSheetProps } from './openSheet';
import { optimisticUpdate } from './optimisticUpdate';

const feedNow = () => store.getState().feed;
const activeSpaceId = () => store.getState().spaces.activeSpace?.space_id;

/** A late response must not put a post into another space's feed. */
const isOnShow = ({ space_id }: InSpace) => !space_id || space_id === activeSpaceId();

/** Call before removing a post from the feed. Returns a rollback that restores it to its current position. */
function keepPlace(post: Activity, place: InSpace) {
  const { activities, pinnedPosts, filterTag } = feedNow();
  const index = activities.findIndex(isSame(post));
  const [listed, ...below] = index < 0 ? [] : activities.slice(index);
  return () => {
    const now = feedNow();
    if (!isOnShow(place) || now.filterTag.value !== filterTag.value) return;
    if (pinnedPosts.some(isSame(post)) && !now.pinnedPosts.length) store.dispatch(setPinnedPosts(pinnedPosts));
    if (!listed || now.activities.some(isSame(post))) return;
    const next = now.activities.findIndex((item) => below.includes(item) || below.some(isSame(item)));
    const rows = [...now.activities];
    rows.splice(next < 0 ? rows.length : next, 0, listed);
    store.dispatch(setAllActivities(rows));
  };
}

/** Optimistic in the feed; on the comments screen the post stays until the request succeeds. */
export function deletePost({ post, place, closeScreen }: PostSheetProps) {
  const putBack = keepPlace(post, place);
  if (!closeScreen) store.dispatch(deleteActivity(post));
  const community_type = store.getState().community.communityType;
  void settle(spaceApi('deleteActivity')({ ...place, ...refOf(post), community_type }), {
    done() {
      closeScreen?.();
      applyLocalChange(() => {
        store.dispatch(deleteActivity(post));
        store.dispatch(removeFromBookmarksList(post.foreign_id));
      });
      changePost(post, () => ({ is_deleted: true }));
      return 'Post deleted successfully';
    },
    undo: putBack,
  });
}

const offeringOff = withAction(POST_ACTIONS.TURN_ON_COMMENTS, {
  type: POST_ACTIONS.TURN_OFF_COMMENTS,
  name: 'Turn Off comments',
});
const offeringOn = withAction(POST_ACTIONS.TURN_OFF_COMMENTS, {
  type: POST_ACTIONS.TURN_ON_COMMENTS,
  name: 'Turn On comments',
});

export function toggleComments({ post, place }: PostSheetProps) {
  const { comment_state: before = false, post_actions } = post;
  optimisticUpdate({
    key: `comments/${post.activity_id}`,
    before,
    wanted: !before,
    show: (isOn) => changePost(post, (now) => ({ comment_state: isOn, ...(isOn ? offeringOff : offeringOn)(now) })),
    send: () => spaceApi('turnOffComments')({ ...place, ...refOf(post), comment_state: !before, post_actions }),
    success: `Comments turned ${before ? 'off' : 'on'} for this post`,
  })();
}

/** A feed has one pinned post at most. */
export function pinPost({ post, place }: PostSheetProps, pins: boolean) {
  optimisticUpdate({
    key: `pin/${place.space_id}`,
    before: pins ? feedNow().pinnedPosts[0] : post,
    wanted: pins ? post : undefined,
    show: (pinned) =>
      applyLocalChange(() => isOnShow(place) && store.dispatch(pinned ? pinActivity(pinned) : unPinActivity(post))),
    send: () => spaceApi(pins ? 'pinPostOnFeed' : 'unPinPostOnFeed')({ ...place, ...refOf(post) }),
    success: pins ? 'Post pinned successfully' : 'Post unpinned',
  })();
}

export function blockAuthor({ post, place }: PostSheetProps) {
  const putBack = keepPlace(post, place);
  store.dispatch(deleteUserActivityAndUpdateBlockState(post));
  void settle(spaceApi('blockUser')({ ...place, user_id: post.user_id, to_delete: refOf(post) }), {
    done: () => BLOCKED,
    undo() {
      putBack();
      store.dispatch(updateUserUnBlockStatus(post));
    },
  });
}

export function unblockAuthor({ post, place }: PostSheetProps) {
  store.dispatch(updateUserUnBlockStatus(post));
  void settle(spaceApi('unblockUser')({ ...place, user_id: post.user_id }), {
    done: () => 'Member Unblocked',
    undo: () => store.dispatch(updateUserBlockStatus(post)),
  });
}

export function reportPost({ post, place }: PostSheetProps) {
  store.dispatch(reportUserPost(post));
  void settle(spaceApi('reportPost')({ ...reportOn(post, place), reported_type: 'POST' }), {
    done: () => 'Post Reported successfully',
    undo: () => changePost(post, withAction(POST_ACTIONS.REPORTED, { type: POST_ACTIONS.REPORT })),
  });
}

/** Polls and quizzes can't be edited: an update would reset their votes to 0. */
export function editPost({ post }: PostSheetProps) {
  store.dispatch(setActiveActivity({ activeItem: post }));
  if (post.activity_type === 'POLL' || post.activity_type === 'QNA') return;
  if (post.activity_type === 'QUESTION') navigate('CommunityInteraction', { isEdit: true });
  else navigate('EditPost');
}
