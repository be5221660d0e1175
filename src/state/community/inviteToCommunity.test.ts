import { shareLink } from '@/platform/share';

import { setSingleComunity } from '../slices/community';
import { store } from '../store';
import { inviteToCommunity } from './inviteToCommunity';

jest.mock('@/platform/share', () => ({ shareLink: jest.fn(async () => true) }));

test('debounces three presses into one share, and confirms a copied link', async () => {
  jest.useFakeTimers();
  store.dispatch(setSingleComunity({ name: 'Dravenholt', share_url: 'https://join.example' }));
  for (let press = 0; press < 3; press++) {
    await jest.advanceTimersByTimeAsync(900);
    inviteToCommunity();
  }
  await jest.advanceTimersByTimeAsync(999);
  expect(shareLink).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(jest.mocked(shareLink).mock.calls).toEqual([
    [
      {
        title: 'Join this community',
        message: 'Use the link to join Dravenholt community',
        url: 'https://join.example',
      },
    ],
  ]);
  expect(store.getState().optimizeSlice.snackBarText).toBe('Invite link copied');
});
