import { randomUUID } from 'node:crypto';

import { openByName } from '@/navigation/rootNavigation';
import { queryClient } from '@/state/queries';

import { createChat } from '../sample-backend/chat/changes';
import type { StoredNotification } from '../sample-backend/community/notifications';
import { by, comment, post, type StoredComment } from '../sample-backend/posts/store';
import { minutesAgo } from '../sample-backend/time';
import { backend, fill, heightOf, press, pullDown, swipeBy, swipeUntil, until, untilShown } from './screen';
import { phoneTest, startAt } from './walk';

const LONG = 'A long story. '.repeat(80);

const untilInSight = (text: string) => until(text, () => heightOf(text) !== undefined);
const swipeTo = (text: string) => swipeUntil(text, () => heightOf(text) !== undefined);

const thirty = <Row>(name: string, rowOf: (text: string, number: number) => Row) =>
  Array.from({ length: 30 }, (_, index) => rowOf(`${name} ${index + 1}.`, index + 1));
const commentOf = (text: string, age: number) => comment(by.creator, text, { created_at: minutesAgo(age) });

const notificationOf = (text: string): StoredNotification => ({
  id: randomUUID(),
  to: by.reader,
  text,
  type: 'activity',
  updated_at: minutesAgo(0),
  user_details: {},
});

/** Opens a feed with 30 posts, of which some are long. */
async function openFeed(isLong: (number: number) => boolean = () => false) {
  await startAt({ navigator: 'main', as: 'reader', state: 'plainFeed' });
  backend.state.posts = thirty('Post', (text, number) => post({ caption: isLong(number) ? `${text} ${LONG}` : text }));
  await press('Feed');
  await swipeBy(-50_000);
  pullDown();
  await untilInSight('Post 1.');
}

async function openPost(comments: StoredComment[]) {
  await openFeed();
  const opened = backend.state.posts[0]!;
  opened.comments = comments;
  openByName('CommentsScreen', { currentItem: { activity_id: opened.activity_id }, fromReport: true });
  await untilInSight('Comment 1.');
}

async function openNotifications() {
  await startAt({ navigator: 'main', as: 'reader', state: 'plainFeed' });
  backend.state.notifications = thirty('Notification', notificationOf);
  openByName('NotificationCenter');
  await untilInSight('Notification 1.');
}

async function openChats() {
  await startAt({ navigator: 'main', as: 'reader', state: 'plainFeed' });
  await press('Chats');
  await untilInSight('Investors lounge');
}

/** By how much the change moves the text down. */
async function moveOf(text: string, change: () => unknown) {
  const before = heightOf(text)!;
  change();
  await until('the end of the change', () => true);
  return heightOf(text)! - before;
}

type List = { open: () => Promise<void>; add: () => unknown; rows: [first: string, furtherDown: string] };
const lists: Record<string, List> = {
  posts: {
    open: openFeed,
    add: () => backend.state.posts.unshift(post({ caption: 'New' })),
    rows: ['Post 1.', 'Post 8.'],
  },
  comments: {
    open: () => openPost(thirty('Comment', commentOf)),
    add: () => backend.state.posts[0]!.comments.unshift(commentOf('New', 0)),
    rows: ['Comment 1.', 'Comment 8.'],
  },
  notifications: {
    open: openNotifications,
    add: () => backend.state.notifications.unshift(notificationOf('New')),
    rows: ['Notification 1.', 'Notification 15.'],
  },
  chats: {
    open: openChats,
    add: () => createChat(backend.state, { type: 'Groups', name: 'New', created_by_id: by.moderator }, [by.reader]),
    rows: ['Market notes', 'Book club'],
  },
};

for (const [name, { open, add, rows }] of Object.entries(lists)) {
  phoneTest(`new ${name} come into view at the top, and move nothing further down`, async () => {
    const readNewOne = () => {
      add();
      pullDown();
    };
    await open();
    expect(await moveOf(rows[0], readNewOne)).toBeGreaterThan(0);
    await swipeTo(rows[1]);
    expect(await moveOf(rows[1], readNewOne)).toBeCloseTo(0);
  });
}

phoneTest('what is opened grows downwards, also if its start is out of view', async () => {
  await openFeed((number) => number === 12);
  await swipeTo('Read more');
  // Its first lines leave the screen.
  await swipeBy(heightOf('Read more')! - 200);
  expect(await moveOf('Post 12.', () => void press('Read more'))).toBeCloseTo(0);

  const [first, ...others] = thirty('Comment', commentOf);
  await openPost([{ ...first!, replies: thirty('Reply', commentOf) }, ...others]);
  await press('30 Replies');
  await swipeTo('View more replies');
  await swipeBy(heightOf('View more replies')! - 200);
  expect(await moveOf('Reply 5.', () => void press('View more replies'))).toBeCloseTo(0);
});

phoneTest('the way to the top ends there, also past rows that were never in view', async () => {
  await openFeed((number) => number > 2);
  const firstPost = heightOf('Post 1.')!;
  await swipeBy(50_000);
  await press('Feed');
  await until('the end of the scroll', () => true);
  expect(heightOf('Post 1.')).toBeCloseTo(firstPost);

  await openPost(thirty('Comment', (text, number) => commentOf(`${text} ${LONG}`, number)));
  const firstComment = heightOf('Comment 1.')!;
  await swipeBy(50_000);
  await fill('Write a comment', 'My own');
  await press('Post');
  await until('the end of the scroll', () => true);
  expect(heightOf('My own')).toBeCloseTo(firstComment);
});

phoneTest('the way to the top starts at once, also without posts', async () => {
  await startAt({ navigator: 'main', as: 'reader' });
  backend.state.posts = [];
  backend.state.feed.testimonials = [];
  void queryClient.invalidateQueries();
  pullDown();
  await untilShown('No Post');
  const top = heightOf('Upcoming event')!;
  await swipeBy(50_000);
  expect(heightOf('Upcoming event')).not.toBe(top);
  await press('Feed');
  await until('the end of the scroll', () => true);
  expect(heightOf('Upcoming event')).toBe(top);
});

phoneTest('the answered comment stays in view when the keyboard opens', async () => {
  await openPost(thirty('Comment', commentOf).slice(0, 4));
  // That of the last comment.
  await press('Add reply');
  await untilInSight('Replying to:');
  expect(heightOf('Comment 4.')).toBeDefined();
});
