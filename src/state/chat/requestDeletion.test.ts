import { buildConfig } from '@/config/build';
import { openOutside } from '@/platform/openOutside';

import { setCommunityConfig } from '../slices/activeComm';
import { setCommunityMetadata } from '../slices/communityMetadata';
import { store } from '../store';
import { requestDeletion } from './requestDeletion';

jest.mock('@/platform/openOutside', () => ({ openOutside: jest.fn(async (address) => address !== 'blocked') }));

const MAIL = 'mailto:help@brand.example?subject=Please%20delete%20my%20account%20%2B915550000001';

test.each([
  ['the support page', 'https://help.example', 'help@brand.example', ['https://help.example']],
  ["the brand's address without a page", '', 'help@brand.example', [MAIL]],
  ["the brand's address if the page doesn't open", 'blocked', 'help@brand.example', ['blocked', MAIL]],
  [
    "the brand's address if the page leads a creator to himself",
    'https://wa.me/915550000001',
    'help@brand.example',
    [MAIL],
  ],
  ['a message without either', '', undefined, []],
])('a request to delete the account opens %s', async (_name, page, supportMailAddress, opened) => {
  jest.clearAllMocks();
  jest.replaceProperty(buildConfig, 'supportMailAddress', supportMailAddress);
  store.dispatch(setCommunityConfig({ chat_support_redirect_url: page }));
  store.dispatch(setCommunityMetadata({ isOwner: true, userDetails: { p_n: '+915550000001' } }));
  await requestDeletion();
  expect(jest.mocked(openOutside).mock.calls.flat()).toEqual(opened);
  const { snackBarText } = store.getState().optimizeSlice;
  expect(snackBarText).toBe(opened.length ? '' : "Support can't be reached right now.");
});
