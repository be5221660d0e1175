import { communityApi } from '@/api';
import { openOutside } from '@/platform/openOutside';

import { setCommunityConfig } from '../slices/activeComm';
import { setSingleComunity } from '../slices/community';
import { setCommunityMetadata } from '../slices/communityMetadata';
import { goToChatWithCreator } from './goToChatWithCreator';
import { navigate } from '@/navigation/rootNavigation';
import { removeSnackBar } from '../slices/optimizeSlice';
import { store } from '../store';

jest.mock('@/platform/openOutside', () => ({ openOutside: jest.fn(async (address) => address !== 'blocked') }));
jest.mock('@/navigation/rootNavigation', () => ({ navigate: jest.fn() }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.runAllTimers();
  jest.restoreAllMocks();
});

const group = (support_group_id?: string) => async () => ({ data: { support_group_id } });
const failure = () => Promise.reject(new Error('offline'));

test.each([
  ['the page, even with a support user', 'https://help.example', 'agent', group('g'), 'https://help.example'],
  ['the creator, not the support user', '', 'agent', group('g'), ['DirectChat', { userID: 'creator' }]],
  ['the support group', '', '', group('g'), ['GroupChat', { channelID: 'g' }]],
  ['a message without a group', '', '', group(), undefined],
  ['a message when the group is not to be had', '', '', failure, undefined],
  ['a message when the page does not open', 'blocked', '', group('g'), 'blocked'],
])('a double press opens support once: %s', async (_name, page, support_user_id, getSupportGroup, opened) => {
  jest.clearAllMocks();
  jest.spyOn(communityApi, 'getSupportGroup').mockImplementation(getSupportGroup);
  store.dispatch(removeSnackBar());
  store.dispatch(setCommunityConfig({ chat_support_redirect_url: page }));
  store.dispatch(setCommunityMetadata({ support_user_id }));
  store.dispatch(setSingleComunity({ created_by: 'creator' }));

  await Promise.all([goToChatWithCreator(), goToChatWithCreator()]);

  expect([...jest.mocked(openOutside).mock.calls.flat(), ...jest.mocked(navigate).mock.calls]).toEqual(
    opened ? [opened] : [],
  );
  const isOpen = opened && opened !== 'blocked';
  expect(store.getState().optimizeSlice.snackBarText).toEqual(
    isOpen ? '' : expect.stringContaining("can't be reached"),
  );
});
