import type { NotificationItem } from '../../src/api/community/notifications';
import { cast } from '../account/cast';
import type { CommunityAnswers } from '../answer';
import type { Face } from '../pictures';
import type { State } from '../state';
import { minutesAgo } from '../time';

/** `to` is the id of the member who gets it. */
export type StoredNotification = NotificationItem & { to: string };

type Target = Pick<NotificationItem, 'type'> & { action?: string; post?: string; attachment?: string; icon?: string };
type Written = [minutesAgo: number, from: Face, text: string, target: Target];

const on = (post: string, action: string, attachment = 'text', icon?: string): Target => ({
  type: 'activity',
  post,
  action,
  attachment,
  icon,
});

const CHART = '/media/picture-2.jpg';

const published: Written[] = [
  [
    80,
    'ishaan',
    'published a video: <i>What is an index fund?</i>',
    on('a9', 'aggregated', 'video', '/media/poster.jpg'),
  ],
  [120, 'ishaan', 'published a locked message', on('a10', 'aggregated', 'LOCKED_MESSAGE')],
  [180, 'ishaan', 'published <b>Markets in five minutes</b>', on('a11', 'aggregated', 'audio')],
  [240, 'ishaan', 'shared <i>Tax dates for the new year</i>', on('a12', 'aggregated', 'document')],
  [360, 'ishaan', 'set a quiz<br>What happens to a bond when rates rise?', on('a14', 'aggregated', 'QNA')],
];

const toModerate: Written[] = [
  [
    210,
    'kabir',
    'reported a post: <i>Guaranteed returns, write to me</i>',
    { type: 'reported-post', action: 'reported' },
  ],
  [260, 'asha', 'reported a comment', { type: 'reported-comment', action: 'comment_reported' }],
  [420, 'sana', 'sent a testimonial. Have a look before it goes live.', { type: 'testimonial' }],
];

/** Moderators write as the creator, so they hear about the creator's posts too. */
const onCreatorsPosts: Written[] = [
  [
    6,
    'leela',
    'commented: &ldquo;Year six here. Good to see what comes next.&rdquo;',
    on('a7', 'commented', 'image', CHART),
  ],
  [18, 'kabir', 'commented: &ldquo;Does this hold for index funds &amp; bonds?&rdquo;', on('a1', 'commented')],
  [32, 'asha', 'and <b>161 others</b> voted in your poll', on('a8', 'aggregated', 'POLL')],
  [55, 'nisha', 'and <b>23 others</b> liked your post <i>Why I rebalance only twice a year</i>', on('a1', 'reacted')],
  [900, 'farhan', 'liked your post <i>Ten habits</i>', on('a16', 'reacted')],
];

const inboxes: Partial<Record<Face, Written[]>> = {
  kabir: [
    [
      1,
      'meera',
      'liked your post <i>How many months of expenses belong in an emergency fund?</i>',
      on('a2', 'reacted'),
    ],
    [4, 'ishaan', 'replied: &ldquo;For bonds even more&rdquo;', on('a1', 'commented')],
    [15, 'rohan', 'and <b>Asha Rao</b> liked your comment', on('a1', 'reacted')],
    [
      102,
      'asha',
      'answered your question: &ldquo;Six, and twelve if you work for yourself.&rdquo;',
      on('a2', 'commented'),
    ],
    ...published,
  ],
  ishaan: [...onCreatorsPosts, ...toModerate],
  meera: [...onCreatorsPosts, ...toModerate],
  tara: [[70, 'rohan', 'commented on your post <i>Two openings this week</i>', on('a26', 'commented')], ...toModerate],
  leela: [[3, 'ishaan', 'liked your comment', on('a7', 'reacted', 'image', CHART)], ...published],
  asha: [
    [98, 'kabir', 'marked your answer as the best', on('a2', 'reacted')],
    [
      200,
      'nisha',
      'commented: &ldquo;Which trek was it?&rdquo;',
      on('a13', 'commented', 'image', '/media/picture-3.jpg'),
    ],
    ...published,
  ],
  rohan: [[290, 'kabir', 'and <b>12 others</b> reacted to your post', on('a3', 'reacted')], ...published],
  vikram: published,
  omar: published,
};

function inboxOf({ members }: State, to: string, written: Written[], firstNumber: number) {
  return written
    .toSorted(([a], [b]) => a - b)
    .map(([minutes, from, text, { type, action, post, attachment, icon }], index): StoredNotification => {
      const { firstName, lastName, picture } = members.find(({ id }) => id === cast[from])!;
      return {
        id: `notification-${firstNumber + index}`,
        to,
        text: `<b>${firstName} ${lastName}</b> ${text}`,
        type,
        ...(post && { redirection_id: post, redirection_ref_code: post.replace('a', 'f'), space_id: 'space-markets' }),
        is_read: minutes > 90,
        updated_at: minutesAgo(minutes),
        user_details: { first_name: firstName, last_name: lastName, profile_pic_url: picture },
        ...(action && { action: { type: action } }),
        ...(attachment && { activity_attachment: { type: attachment, icon } }),
      };
    });
}

export const sampleNotifications = (state: State) =>
  Object.entries(inboxes).flatMap(([face, written], index) =>
    inboxOf(state, cast[face as Face], written, index * 100 + 1),
  );

/** Fills Kabir's notifications up to 25, which is more than one page. */
export function addManyNotifications(state: State) {
  const { length } = inboxes.kabir!;
  const older = Array.from({ length: 25 - length }, (_, index): Written => [
    1500 + index * 400,
    'asha',
    `liked your answer no. ${25 - length - index}`,
    on('a2', 'reacted'),
  ]);
  state.notifications.push(...inboxOf(state, cast.kabir, older, length + 1));
}

export const notificationAnswers: CommunityAnswers = {
  fetchNotifications({ limit, last_id }, { state, member }) {
    const { id: self } = member();
    if (!state.notifications.some(({ to }) => to === self)) {
      state.notifications.push(...inboxOf(state, self, published, 1000 + state.notifications.length));
    }
    const notifications = state.notifications.flatMap(({ to, ...item }) => (to === self ? [item] : []));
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
