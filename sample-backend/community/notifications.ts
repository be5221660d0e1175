import type { NotificationItem } from '../../src/api/community/notifications';
import type { CommunityAnswers } from '../answer';

const PICTURE = '/media/picture.jpg';

type Kind = Pick<NotificationItem, 'type'> & { action?: string; attachment?: string; icon?: string };

const onPost = (action: string, attachment?: string, icon?: string): Kind => ({
  type: 'activity',
  action,
  attachment,
  icon,
});

const [meera, kabir, ishaan, asha] = ['Meera Joshi', 'Kabir Sethi', 'Ishaan Dravenholt', 'Asha Rao'];

/** Newest first. */
const written: [minutesAgo: number, who: string, text: string, kind: Kind][] = [
  [4, meera, 'liked your post <i>Why I rebalance only twice a year</i>', onPost('reacted', 'image', PICTURE)],
  [18, kabir, 'commented: &ldquo;Does this hold for index funds &amp; bonds?&rdquo;', onPost('commented', 'text')],
  [47, asha, 'and <b>11 others</b> voted in your poll', onPost('aggregated', 'POLL')],
  [95, ishaan, 'shared your video again', onPost('reshared', 'video', PICTURE)],
  [160, asha, 'answered your quiz<br>Which of these is a bond?', onPost('commented', 'QNA')],
  [
    210,
    kabir,
    'reported a post: <i>Guaranteed returns, write to me</i>',
    { type: 'reported-post', action: 'reported' },
  ],
  [260, asha, 'reported a comment', { type: 'reported-comment', action: 'comment_reported' }],
  [340, asha, 'joined the community', { type: 'member-list' }],
  [420, kabir, 'sent a testimonial. Have a look before it goes live.', { type: 'testimonial' }],
  [600, ishaan, 'published a locked message', onPost('aggregated', 'LOCKED_MESSAGE')],
  [800, ishaan, 'published <b>Markets in five minutes</b>', onPost('aggregated', 'audio')],
  [1100, meera, 'commented on <i>Tax dates for the new year</i>', onPost('commented', 'document')],
  ...Array.from({ length: 13 }, (_, index): [number, string, string, Kind] => [
    1500 + index * 400,
    [asha, kabir, meera][index % 3]!,
    `liked your answer no. ${13 - index}`,
    onPost('reacted', 'text'),
  ]),
];

export const sampleNotifications = () =>
  written.map(([minutesAgo, who, text, { type, action, attachment, icon }], index): NotificationItem => {
    const [first_name, last_name] = who.split(' ');
    return {
      id: `notification-${index + 1}`,
      text: `<b>${who}</b> ${text}`,
      type,
      ...(type === 'activity' && {
        redirection_id: `a${index + 1}`,
        redirection_ref_code: `f${index + 1}`,
        space_id: 'space-markets',
      }),
      is_read: index > 4,
      updated_at: new Date(Date.now() - minutesAgo * 60_000).toISOString(),
      user_details: { first_name, last_name, profile_pic_url: who === meera ? PICTURE : '' },
      ...(action && { action: { type: action } }),
      ...(attachment && { activity_attachment: { type: attachment, icon } }),
    };
  });

export const notificationAnswers: CommunityAnswers = {
  fetchNotifications({ limit, last_id }, { state: { notifications } }) {
    const start = notifications.findIndex(({ id }) => id === last_id) + 1;
    const page = notifications.slice(start, start + limit);
    return {
      data: { notifications: page, last_id: page.at(-1)?.id, has_next: start + limit < notifications.length },
    };
  },

  markSeenNotification: () => ({}),

  markReadNotification({ id }, { state: { notifications } }) {
    const item = notifications.find((notification) => notification.id === id);
    if (item) item.is_read = true;
    return {};
  },
};
