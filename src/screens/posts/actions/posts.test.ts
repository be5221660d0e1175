import type { Activity } from '@/api/records';
import { setAllActivities, setOpenPost } from '@/state/slices/feed';
import { removeSnackBar } from '@/state/slices/optimizeSlice';
import { store } from '@/state/store';

import { changePost } from './changePost';
import { optimisticUpdate } from './optimisticUpdate';
import { totalReactions, withReaction } from './reactions';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.runAllTimers());

const post = (fields: Partial<Activity>) => ({ activity_id: 'a', foreign_id: 'f', ...fields }) as Activity;

test('a change updates every copy of a post and keeps their other fields', () => {
  const teaser = post({ caption: 'teaser' });
  store.dispatch(setAllActivities([teaser, post({ foreign_id: 'other', reshare_activity: teaser })]));
  store.dispatch(setOpenPost({ key: 'screen', post: post({ caption: 'whole' }) }));
  changePost(teaser, withReaction('thumbs_up'));
  const liked = { reaction_counts: { thumbs_up: 1 } };
  const { activities, openPosts } = store.getState().feed;
  expect(activities).toMatchObject([{ caption: 'teaser', ...liked }, { reshare_activity: liked }]);
  expect(activities[1]).not.toHaveProperty('reaction_counts');
  expect(openPosts.screen).toMatchObject({ caption: 'whole', ...liked });
});

test.each([
  [{ heart: 2, thumbs_up: 5, comment: 9 }, { heart: 1, thumbs_up: 5, comment: 9 }, 6],
  [{ smile: -3 }, { heart: 0, smile: -3 }, 0],
])('removing a heart decrements only the heart count: %j', (before, after, total) => {
  const loved = post({ reaction_counts: before, own_reactions: { reaction_sub_type: 'heart' } });
  const now = { ...loved, ...withReaction(undefined)(loved) };
  expect([now.reaction_counts, totalReactions(now)]).toEqual([after, total]);
});

test.each([
  ['refused, refused', [false, false], false, ''],
  ['taken, refused', [true, false], true, 'No'],
  ['refused, taken', [false, true], false, ''],
])('like and unlike, %s: ends on the last confirmed value', async (_name, answers, end, message) => {
  store.dispatch(removeSnackBar());
  let shown = false;
  for (const isTaken of answers) {
    optimisticUpdate({
      key: 'like',
      before: shown,
      wanted: !shown,
      show: (value: boolean) => (shown = value),
      send: () => (isTaken ? Promise.resolve() : Promise.reject({ message: 'No' })),
      isQuiet: true,
    })();
  }
  await jest.runAllTimersAsync();
  expect([shown, store.getState().optimizeSlice.snackBarText]).toEqual([end, message]);
});
