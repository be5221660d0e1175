import { type QueryKey, QueryObserver } from '@tanstack/react-query';

import { queryClient } from './queries';
import { queryKeys } from './queryKeys';
import { refreshAfter } from './staleData';

// Without feed spaces, the banners come with the member's settings.
jest.mock('./auth/startUp', () => ({ reloadUserSettings: async () => {} }));
jest.mock('./community/communityRecord', () => ({ loadCommunityRecord: async () => {} }));

const reads: QueryKey[] = [];
const answers: (() => void)[] = [];
const stops: (() => void)[] = [];

/** Mounts a query, as a screen does. Each read waits for `answer`. */
function show(...queryKey: string[]) {
  const queryFn = () => {
    reads.push(queryKey);
    return new Promise<string>((resolve) => answers.push(() => resolve('data')));
  };
  const observer = new QueryObserver(queryClient, { queryKey, queryFn });
  stops.push(observer.subscribe(() => {}));
  return observer;
}

const turn = () => new Promise((resume) => setTimeout(resume));

async function answer() {
  answers.splice(0).forEach((resolve) => resolve());
  await turn();
  reads.length = 0;
}

afterEach(() => {
  stops.splice(0).forEach((stop) => stop());
  queryClient.clear();
});

test('changes of one moment are read once, without the page of what was deleted', async () => {
  const settings = [...queryKeys.chatRecord, 'deleted', 'settings'];
  const other = [...queryKeys.chatRecord, 'other', 'settings'];
  const lists = [queryKeys.ownOfferings, queryKeys.interestGroups];
  for (const key of [settings, other, ...lists, queryKeys.profile]) show(...key);
  await answer();

  void refreshAfter(['chats', 'products'], 'deleted');
  void refreshAfter(['products', 'network']);
  expect(reads).toEqual([]);
  await turn();
  expect(reads).toHaveLength(3);
  expect(reads).toEqual(expect.arrayContaining([other, ...lists]));
});

test('a read that began after the change counts, an earlier one is repeated', async () => {
  const [late, early] = [show(...queryKeys.offering, 'late'), show(...queryKeys.offering, 'early')];
  await answer();
  void early.refetch();
  void refreshAfter(['products']);
  void late.refetch();
  await turn();
  expect(reads.map(([, name]) => name)).toEqual(['early', 'late', 'early']);
});
