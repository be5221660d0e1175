import { communityApi } from '@/api';
import { buildConfig } from '@/config/build';
import { navigate } from '@/navigation/rootNavigation';
import { openOutside } from '@/platform/openOutside';

import { setCommunityConfig } from '../slices/activeComm';
import { setSingleComunity } from '../slices/community';
import { setCommunityMetadata } from '../slices/communityMetadata';
import { removeSnackBar } from '../slices/optimizeSlice';
import { store } from '../store';
import { goToChatWithCreator } from './goToChatWithCreator';

jest.mock('@/platform/openOutside', () => ({ openOutside: jest.fn(async (address) => address !== 'blocked') }));
jest.mock('@/navigation/rootNavigation', () => ({ navigate: jest.fn() }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  store.dispatch(removeSnackBar());
  store.dispatch(setSingleComunity({ created_by: 'creator' }));
});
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
  jest.spyOn(communityApi, 'getSupportGroup').mockImplementation(getSupportGroup);
  store.dispatch(setCommunityConfig({ chat_support_redirect_url: page }));
  store.dispatch(setCommunityMetadata({ support_user_id }));

  await Promise.all([goToChatWithCreator(), goToChatWithCreator()]);

  expect([...jest.mocked(openOutside).mock.calls.flat(), ...jest.mocked(navigate).mock.calls]).toEqual(
    opened ? [opened] : [],
  );
  const isOpen = opened && opened !== 'blocked';
  expect(store.getState().optimizeSlice.snackBarText).toEqual(
    isOpen ? '' : expect.stringContaining("can't be reached"),
  );
});

const creator = {
  isOwner: true,
  support_user_id: 'agent',
  userDetails: { p_n: '+91 5550000001', e_m: 'me@creator.example' },
};

test.each([
  ['the page', 'https://help.example', 'brand@help.example', 'https://help.example'],
  ["the brand's address, not his own number", 'https://wa.me/915550000001', 'brand@help.example', 'mailto:brand@help'],
  ["the brand's address, not his own mailbox", 'mailto:me@creator.example', 'brand@help.example', 'mailto:brand@help'],
  ["the brand's address", '', 'brand@help.example', 'mailto:brand@help.example?subject='],
  ['a message', '', undefined, undefined],
  ["a message if the brand's address is his own", '', 'me@creator.example', undefined],
])('the creator gets %s', async (_name, page, supportMailAddress, opened) => {
  jest.replaceProperty(buildConfig, 'supportMailAddress', supportMailAddress);
  store.dispatch(setCommunityConfig({ chat_support_redirect_url: page }));
  store.dispatch(setCommunityMetadata(creator));

  await goToChatWithCreator();

  expect(navigate).not.toHaveBeenCalled();
  expect(jest.mocked(openOutside).mock.calls).toEqual(opened ? [[expect.stringContaining(opened)]] : []);
  expect(store.getState().optimizeSlice.snackBarText).toEqual(opened ? '' : "Support can't be reached right now.");
});
