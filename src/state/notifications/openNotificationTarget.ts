import { currentRoute, navigate, replace } from '@/navigation/rootNavigation';

type Notification = {
  /** What the notification is about. */
  type?: string;
  redirection_id?: string;
  redirection_ref_code?: string;
  space_id?: string;
};

const lists = {
  'member-list': 'CommMembers',
  'reported-post': 'ReportedPosts',
  'reported-comment': 'ReportedComments',
} as const;

/** Navigates to the post or list that a notification is about. Returns false for other types. */
export function openNotificationTarget(notification: Notification, reloadFeedRequired: boolean) {
  const { type = '', redirection_id, redirection_ref_code, space_id } = notification;
  if (type === 'activity') {
    // If a post is already open, replace it instead of stacking another.
    const open = currentRoute() === 'CommentsScreen' ? replace : navigate;
    open('CommentsScreen', {
      fromReport: true,
      reloadFeedRequired,
      notifSpaceId: space_id,
      currentItem: { activity_id: redirection_id, foreign_id: redirection_ref_code },
    });
    return true;
  }
  if (!Object.hasOwn(lists, type)) return false;
  const list = lists[type as keyof typeof lists];
  if (currentRoute() !== list) navigate(list);
  return true;
}
