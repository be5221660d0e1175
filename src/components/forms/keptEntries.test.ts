import { clearDeviceStorage } from '@/platform/tokenStorage';
import { session } from '@/state/auth/session';
import { dropKeptTexts, loadKeptTexts } from '@/state/keptTexts';
import { clearState } from '@/state/store';

import { type Entries, holdEntries, keepEntries, offerEntries } from './keptEntries';

jest.mock('@/platform/hasFile', () => ({ hasFile: (uri: string) => !uri.includes('lost') }));

const entriesOf = (values: object): Entries => ({ values, loaded: {} });

/** Takes all that is kept for a form. */
function taken(key: string) {
  const all: object[] = [];
  for (let before = -1; before < all.length;) {
    before = all.length;
    offerEntries(key, ({ values }) => !!all.push(values));
  }
  return all;
}

beforeEach(async () => {
  jest.useFakeTimers();
  dropKeptTexts();
  await clearDeviceStorage();
  clearState();
  session.set({ member: 'me', commData: '' });
});

test('what a form held and what failed are there after the app has ended, unless it stays in memory', async () => {
  expect(taken('news')).toEqual([]);
  keepEntries('news', entriesOf({ title: 'Failed' }), true);
  keepEntries('kyc', entriesOf({ account: '1234' }), false);
  const at = new Date(0);
  const photo = { uri: 'file:///there' };
  holdEntries(
    'form',
    'news',
    entriesOf({ title: 'Open', at, cover: 'file:///lost', photos: [{ uri: 'file:///lost' }, photo] }),
  );
  // The longest pause between two writes.
  await jest.advanceTimersByTimeAsync(500);
  clearState();
  await loadKeptTexts();
  expect(taken('news')).toEqual([{ title: 'Open', at, photos: [photo] }, { title: 'Failed' }]);
  expect(taken('kyc')).toEqual([]);
});
