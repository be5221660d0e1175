import { openByName } from '@/navigation/rootNavigation';

import { by, comment, findPost, post } from '../sample-backend/posts/store';
import { backend, heightOf, press, pullDown, swipeBy, swipeUntil, until, untilShown } from './screen';
import { phoneTest, startAt } from './walk';

const LONG = 'A long story. '.repeat(80);
const posts = Array.from({ length: 25 }, (_, index) =>
  post({ activity_id: `a${index + 1}`, caption: `Post ${index + 1}.${index === 11 ? ` ${LONG}` : ''}` }),
);

async function openFeed() {
  await startAt({ navigator: 'main', as: 'reader', state: 'plainFeed' });
  backend.state.posts = [...posts];
  await swipeBy(-50_000);
  pullDown();
  await untilShown('Post 1.');
}

async function openPost(comments: ReturnType<typeof comment>[]) {
  await openFeed();
  findPost(backend.state, 'a1').comments = comments;
  openByName('CommentsScreen', { currentItem: { activity_id: 'a1' }, fromReport: true });
  await until('the comments', () => heightOf('Comment 1.') !== undefined);
}

const comments = () => Array.from({ length: 30 }, (_, index) => comment(by.creator, `Comment ${index + 1}.`));

/** Reads the list again after the change. Returns by how much the text has moved. */
async function moveOf(text: string, change: () => void) {
  const before = heightOf(text)!;
  change();
  await until('the end of the change', () => true);
  return heightOf(text)! - before;
}

phoneTest('new posts come into view at the top, and move nothing further down', async () => {
  await openFeed();
  backend.state.posts.unshift(post({ caption: 'The latest.' }));
  pullDown();
  await until('the new post', () => heightOf('The latest.') !== undefined);

  await swipeUntil('Post 8.', () => heightOf('Post 8.') !== undefined);
  backend.state.posts.unshift(post({ caption: 'One more.' }));
  expect(await moveOf('Post 8.', pullDown)).toBeCloseTo(0);
});

phoneTest('new comments come into view at the top, and move nothing further down', async () => {
  await openPost(comments());
  const { comments: stored } = findPost(backend.state, 'a1');
  stored.unshift(comment(by.creator, 'The latest.'));
  pullDown();
  await until('the new comment', () => heightOf('The latest.') !== undefined);

  await swipeUntil('Comment 15.', () => heightOf('Comment 15.') !== undefined);
  stored.unshift(comment(by.creator, 'One more.'));
  expect(await moveOf('Comment 15.', pullDown)).toBeCloseTo(0);
});

phoneTest('what is opened grows downwards, also if its start is out of view', async () => {
  await openFeed();
  await swipeUntil('Read more', () => heightOf('Read more') !== undefined);
  // Its first lines leave the screen.
  await swipeBy(heightOf('Read more')! - 200);
  expect(await moveOf('Post 12.', () => void press('Read more'))).toBeCloseTo(0);

  const replies = Array.from({ length: 30 }, (_, index) => comment(by.creator, `Reply ${index + 1}.`));
  await openPost([comment(by.creator, 'Comment 1.', { replies }), ...comments().slice(1)]);
  await press('30 Replies');
  await swipeUntil('View more replies', () => heightOf('View more replies') !== undefined);
  await swipeBy(heightOf('View more replies')! - 200);
  const reply = Array.from({ length: 30 }, (_, index) => `Reply ${index + 1}.`).findLast((text) => heightOf(text))!;
  expect(await moveOf(reply, () => void press('View more replies'))).toBeCloseTo(0);
});
