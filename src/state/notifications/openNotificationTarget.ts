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

/** Opens the post or the list that a notification is about; false where it is about something else. */
export function openNotificationTarget(notification: Notification, reloadFeedRequired: boolean) {
  const { type = '', redirection_id, redirection_ref_code, space_id } = notification;
  if (type === 'activity') {
    // Another post takes the place of the open one.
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
