import type { Activity } from '@/api/records';

import {
  addNewActivity,
  deleteActivity,
  deleteUserActivityAndUpdateBlockState,
  editActivity,
  feed,
  type FeedItem,
  pinActivity,
  reportUserPost,
  setAllActivities,
  unPinActivity,
  updateUserUnBlockStatus,
} from './feed';

const post = (id: string, author: string, ...actions: string[]) =>
  ({
    foreign_id: id,
    user_id: author,
    post_actions: actions.map((type) => ({ type, name: `as sent: ${type}` })),
  }) as Activity;

const offering = { type: 'course', _id: 'o' } as FeedItem;

const after = (...actions: Parameters<typeof feed.reducer>[1][]) =>
  actions.reduce(feed.reducer, feed.getInitialState());

const menus = ({ activities }: ReturnType<typeof after>) =>
  Object.fromEntries(
    activities.flatMap((item) =>
      'foreign_id' in item ? [[item.foreign_id, item.post_actions?.map(({ type, name }) => `${type}: ${name}`)]] : [],
    ),
  );

test('pinning another post unpins the first; pinning the same one again changes nothing', () => {
  const a = post('a', 'x', 'unpin');
  const b = post('b', 'x', 'pin');
  const state = after(setAllActivities([a, offering, b]), pinActivity(a), pinActivity(b), pinActivity(b));
  expect(state.pinnedPosts).toEqual([state.activities[2]]);
  expect(menus(state)).toEqual({ a: ['pin: Pin Post'], b: ['unpin: Unpin Post'] });
});

test.each([
  ['unpinned', unPinActivity],
  ['deleted', deleteActivity],
  ['blocked', deleteUserActivityAndUpdateBlockState],
])('a pinned post that is not in the list can be %s', (_name, action) => {
  const pinned = post('old', 'x', 'unpin');
  const state = after(setAllActivities([post('a', 'y')]), pinActivity(pinned), action(pinned));
  expect(state.pinnedPosts).toEqual([]);
  expect(state.activities).toHaveLength(1);
});

test("blocking removes one post and flags the author's others; unblocking and reporting update flags too", () => {
  const [a, b, c] = [post('a', 'x', 'block'), post('b', 'x', 'block', 'report'), post('c', 'y', 'block')] as const;
  const blocked = after(setAllActivities([a, b, c]), deleteUserActivityAndUpdateBlockState(a), reportUserPost(b));
  expect(menus(blocked)).toEqual({
    b: ['unblock: Unblock User', 'reported: as sent: report'],
    c: ['block: as sent: block'],
  });
  expect(menus(feed.reducer(blocked, updateUserUnBlockStatus(a))).b?.[0]).toBe('block: Block User');
});

test('editing updates every copy of a post', () => {
  const edited = { ...post('a', 'x'), caption: 'new' };
  const shown = after(setAllActivities([post('a', 'x')]), pinActivity(post('a', 'x')), editActivity(edited));
  expect([shown.activities[0], shown.pinnedPosts[0]]).toEqual([edited, edited]);
});

test('a new post creates the list if there is none', () => {
  const state = after(setAllActivities(undefined), addNewActivity(post('a', 'x')));
  expect(state).toMatchObject({ activities: [{ foreign_id: 'a' }], scrollToTop: true });
});
